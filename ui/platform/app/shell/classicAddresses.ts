/** The pages of the service that change what the session works with, and then open the home page. */

export interface CompanySwitch {
  compId: number | string;
  inNewTab?: boolean;
  /** The route to open in the other company. */
  firstScreen?: string;
}

export function getCompanySwitchAddress({ compId, inNewTab, firstScreen }: CompanySwitch) {
  return toAddress('/ta/jspShared/SwitchCompany.jsp', [
    `@compId=${compId}`,
    inNewTab && 'NewTab=1',
    firstScreen && `@FirstScreenSpaUrl=${encodeURIComponent(firstScreen)}`,
  ]);
}

export function getEinSwitchAddress(einId: number | string, isBlended: boolean) {
  return toAddress('/ta/jspShared/SwitchEIN.jsp', [`@einId=${einId}`, `@blendedMode=${isBlended}`]);
}

/** The query of the current page goes along, since it names the session. */
function toAddress(page: string, parameters: (string | false | undefined)[]) {
  const current = location.search.slice(1);
  return `${location.origin}${page}?${[current, ...parameters].filter(Boolean).join('&')}`;
}
