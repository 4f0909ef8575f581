import { VisibilityState } from './BreadcrumbBackButtonVisibility';

export const BACK_BUTTON_VISIBILITY_STATE = 'BACK_BUTTON_VISIBILITY_STATE';

/** Whether page layouts show a back button. */
export const BackButtonVisibility = new VisibilityState(BACK_BUTTON_VISIBILITY_STATE);
