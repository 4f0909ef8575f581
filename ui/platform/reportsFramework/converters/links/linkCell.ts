import { Config } from '@tovu/runtime';
import type { ReportCellValue } from '../../../components/lookupsReportBased/common/reportContract';
import { isSafeAddress } from '../../../core/dom/safeAddress';
import { classicHost } from '../../../core/navigation/classicHost';
import { ClassicNavigator, SpaNavigator } from '../../../core/navigators/navigators';
import { isObject } from '../../../runtime/objects/objectUtils';

/** Where a cell leads. Only texts, whatever the service has sent. */
export interface LinkCell {
  label: string;
  /** Of the client. */
  route: string;
  /** Of the classic host, and a script that it runs. */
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

/** Of a text that was cut within a character, no address could be made. */
const toText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value).toWellFormed() : '';

/** Whether an entry of a menu leads somewhere. Pages and scripts of the classic host need the host. */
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
