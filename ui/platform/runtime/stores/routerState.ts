/** Where the router stands; one record, which remote modules see too. */
export interface RouterState {
  path: string;
  ref: string;
  viewPath: string;
  feature: string;
  func: string;
  view: string;
  /** An empty text until there is a route. */
  params: Record<string, string> | '';
  /** Every path that was shown, in order. */
  routes: string[];
  silent: boolean;
  recentRoutesIds: number[];
  isSkipDirtyChecking: boolean;
  stepsToReturn: number;
  inRestoreState: boolean;
}

/** For the router alone: others ask the router. */
export const __UNSAFE__: { router: { state: RouterState } } = {
  router: {
    state: {
      path: '',
      ref: '',
      viewPath: '',
      feature: '',
      func: '',
      view: '',
      params: '',
      routes: [],
      silent: false,
      recentRoutesIds: [],
      isSkipDirtyChecking: false,
      stepsToReturn: 1,
      inRestoreState: false,
    },
  },
};
