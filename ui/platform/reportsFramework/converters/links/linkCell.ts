import { Config } from '@tovu/runtime';
import type { ReportCellValue } from '../../../components/lookupsReportBased/common/reportContract';
import { isSafeAddress } from '../../../core/dom/safeAddress';
import { classicHost } from '../../../core/navigation/classicHost';
import { ClassicNavigator, SpaNavigator } from '../../../core/navigators/navigators';
import { isObject } from '../../../runtime/objects/objectUtils';

/** The target of a link in a cell. All values are texts, whatever the service has sent. */
export interface LinkCell {
  label: string;
  /** The address that the link leads to, if it is a page of the client. */
  route: string;
  /** The link's address in the classic site around the client. `onclick` is a script that runs there. */
  href: string;
  onclick: string;
  tooltip: string;
  icon?: { iconClass: string; tooltip: string; isSpaIcon: boolean };
  colorClass?: string;
}

const LINK_COLOR_MODIFIERS = new Map<unknown, string>([['red', 'm-red']]);

export const readLinkCell = (value: ReportCellValue) =>
  isObject(value) && isObject(value.properties) ? readLink(value.properties) : undefined;

function readLink(properties: Record<string, unknown>): LinkCell {
  const fontIcon = properties['font-icon'];
  const icon = isObject(fontIcon) && (isObject(fontIcon.properties) ? fontIcon.properties : {});
  return {
    label: toText(properties.label),
    route: toText(properties['spa-href']),
    href: toText(properties.href),
    onclick: toText(properties.onclick),
    tooltip: toText(properties.tooltip),
    icon: icon
      ? {
          iconClass: toText(icon['icon-class']),
          tooltip: toText(icon.tooltip),
          isSpaIcon: Boolean(icon['spa-icon']),
        }
      : undefined,
    colorClass: LINK_COLOR_MODIFIERS.get(properties['data-color']),
  };
}

/** Converts a value to a text for an address. Replaces half emojis, which addresses can't contain. */
const toText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value).toWellFormed() : '';

/** Whether a menu entry has a target. Pages and scripts of the classic site only work inside this site. */
export const canNavigate = ({ route, onclick, href }: LinkCell) =>
  Boolean(route || (Config.isBlendedUX && (onclick || isSafeAddress(href))));

export function navigateByCellProperties({ route, onclick, href }: LinkCell) {
  if (route) {
    SpaNavigator.navigateWithSavedState({ spaUrl: route, nextPageState: { isLinked: true } });
  } else if (onclick) {
    classicHost.runClassicJS(onclick);
  } else if (isSafeAddress(href)) {
    ClassicNavigator.navigateWithSavedState({ classicUrl: href });
  }
}
