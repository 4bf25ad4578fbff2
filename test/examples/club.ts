const [data, event] = [{id: 1}, {id: 1}];

export const club = {
  blogdetails: {id: 1},
  EventApplication: {event},
  ViewDetails: {data, from: 'admin'},
  EventDetails: {event},
  BlogDetailsAdmin: {id: 1},
  UpdateMemberAdmin: {data},
} satisfies Partial<ReactNavigation.RootParamList>;
