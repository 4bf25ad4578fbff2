export const courses = {} satisfies Partial<ReactNavigation.RootParamList>;
