const DESKTOP_SCROLL = 'm-desktop-scroll';

/** Classic pages that scroll as a whole; they don't carry the class. */
const CLASSIC_PAGES =
  '.context.employee.home, .context.time.timesheet.timesheets, .context.manage.time.allTimesheets';

export function isDesktopScrollEnabledForPageLegacyWay() {
  return document.querySelector(CLASSIC_PAGES) !== null;
}

/** Lets the page scroll as a whole, or keeps its frame fixed. */
export function toggleDesktopScrollingClass(on = false) {
  document.body.classList.toggle(DESKTOP_SCROLL, on);
}

export function isDesktopScrollTurnedOn() {
  return document.body.classList.contains(DESKTOP_SCROLL);
}
