const DESKTOP_SCROLL = 'm-desktop-scroll';

/** Classic pages that scroll as a whole, although the body doesn't have the class for that. */
const CLASSIC_PAGES =
  '.context.employee.home, .context.time.timesheet.timesheets, .context.manage.time.allTimesheets';

export function isDesktopScrollEnabledForPageLegacyWay() {
  return document.querySelector(CLASSIC_PAGES) !== null;
}

/** Sets whether the whole page scrolls in wide windows. Otherwise, only parts of the page scroll. */
export function toggleDesktopScrollingClass(on = false) {
  document.body.classList.toggle(DESKTOP_SCROLL, on);
}

export function isDesktopScrollTurnedOn() {
  return document.body.classList.contains(DESKTOP_SCROLL);
}
