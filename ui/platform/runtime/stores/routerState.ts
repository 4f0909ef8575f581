/** One entry of the client's route table. */
export interface Route {
  path?: string;
  view?: string;
  feature?: string;
  viewPath?: string;
  function?: string;
  [field: string]: unknown;
}

/** Where the router stands; one record, which remote modules see too. */
export interface RouterState {
  path: string;
  ref: string;
  viewPath: string;
  feature: string;
  func: string;
  view: string;
  params: string;
  routes: Route[];
  silent: boolean;
  recentRoutesIds: string[];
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
