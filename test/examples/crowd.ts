export const crowd = {} satisfies Partial<ReactNavigation.RootParamList>;
