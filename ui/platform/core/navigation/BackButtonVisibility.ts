import { VisibilityState } from './BreadcrumbBackButtonVisibility';

export const BACK_BUTTON_VISIBILITY_STATE = 'BACK_BUTTON_VISIBILITY_STATE';

/** The back button that page layouts show. */
export const BackButtonVisibility = new VisibilityState(BACK_BUTTON_VISIBILITY_STATE);
