export const club = {} satisfies Partial<ReactNavigation.RootParamList>;
