/** The state of the router. Modules that other teams build share the same object. */
export interface RouterState {
  path: string;
  ref: string;
  viewPath: string;
  feature: string;
  func: string;
  view: string;
  /** The parameters of the route. An empty text until there is a route. */
  params: Record<string, string> | '';
  /** Every path that was shown, in order. */
  routes: string[];
  silent: boolean;
  recentRoutesIds: number[];
  isSkipDirtyChecking: boolean;
  stepsToReturn: number;
  inRestoreState: boolean;
}

/** The router's own state. Other code should use the router's methods. */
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
