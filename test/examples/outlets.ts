export const outlets = {} satisfies Partial<ReactNavigation.RootParamList>;
