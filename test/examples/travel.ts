export const travel = {} satisfies Partial<ReactNavigation.RootParamList>;
