export const courses = {
  CourseUsersList: {type: 1},
} satisfies Partial<ReactNavigation.RootParamList>;
