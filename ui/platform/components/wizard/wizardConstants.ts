/** Widths of the wizard in px, not of the window: a wizard in a popup is narrower. */
export const WIZARD_BREAKPOINTS = [
  { name: 'SMALL_MOBILE', maxWidth: 480 },
  { name: 'MOBILE', maxWidth: 640 },
  { name: 'SMALL_TABLET', maxWidth: 992 },
  { name: 'TABLET', maxWidth: 1200 },
  { name: 'DESKTOP', maxWidth: Number.MAX_SAFE_INTEGER },
] as const;

/** In px. Smaller changes of the width don't change the breakpoint, so that a scroll bar can't toggle it. */
export const WIZARD_BREAKPOINT_THRESHOLD = 20;

export const WIZARD_BREAKPOINT_MODIFIERS: Readonly<Record<string, string>> = {
  SMALL_MOBILE: 'm-small-mobile',
  MOBILE: 'm-mobile',
  SMALL_TABLET: 'm-small-tablet',
  TABLET: 'm-tablet',
  DESKTOP: '',
};

export const WIZARD_PROGRESS_STATUS = {
  complete: {
    icon: 'icon-outlined-success',
    statusClass: 'status-approved',
    progressClass: 'approved',
  },
  incomplete: {
    icon: 'icon-attention-filled',
    statusClass: 'status-pending',
    progressClass: '',
  },
} as const;
