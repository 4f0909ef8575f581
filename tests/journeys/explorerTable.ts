import type { Page } from '@playwright/test';

export const table = (page: Page) => page.getByRole('treegrid');

/** Tens of thousands of rows come before it, for which a busy machine needs its time. */
export const waitForTable = (page: Page) => table(page).waitFor();
