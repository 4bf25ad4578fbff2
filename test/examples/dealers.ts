export const dealers = {} satisfies Partial<ReactNavigation.RootParamList>;
