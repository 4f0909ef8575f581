import type { Page } from '@playwright/test';

export const table = (page: Page) => page.getByRole('treegrid');

/** Waits until tens of thousands of rows have loaded, which takes a while on a busy machine. */
export const waitForTable = (page: Page) => table(page).waitFor();
