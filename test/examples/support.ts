export const support = {} satisfies Partial<ReactNavigation.RootParamList>;
