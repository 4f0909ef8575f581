import { localize } from '@tovu/i18n';
import { SystemBrowser } from '../../../../core/navigation/SystemBrowser';
import { Device } from '../../../../core/shell/Device';
import { findGroup, type HelpCategory } from './helpCategories';
import './texts';

/** In px, estimated. */
const RESULT_HEIGHT = 141;
const RESULT_GAP = 4;
const SMALLEST_PAGE = 7;

const isExternalLink = (address: string) => address.startsWith('http');

/** How a category shows; nothing is known of one that the client hasn't met. */
function convertItemToPill({ id }: Pick<HelpCategory, 'id'>) {
  const group = findGroup(id);
  return {
    id,
    pillLabel: group && localize(group.title),
    pillIcon: group?.icon,
    pillClass: group?.className,
  };
}

export const HelpLinksUtils = {
  isExternalLink,
  convertItemToPill,
  convertAllItemsToPills: (items: readonly HelpCategory[]) => items.map(convertItemToPill),

  /** As many results as fill the list. */
  calculatePageSize({ availableHeight }: { availableHeight: number }) {
    const fitting = (availableHeight - RESULT_HEIGHT) / (RESULT_HEIGHT + RESULT_GAP) + 1;
    return Math.max(SMALLEST_PAGE, Math.floor(fitting));
  },

  /** Says in a few words which categories are selected. */
  categoriesLabel({
    categories,
    selectedCategories: { size },
    selectedCategories,
  }: {
    categories: readonly HelpCategory[];
    selectedCategories: ReadonlySet<string>;
  }) {
    if (size === 0 || size === categories.length) {
      return localize('core.helpfulLinks.allCategories');
    }
    if (size === 1) return categories.find(({ id }) => selectedCategories.has(id))?.label;
    return localize('core.helpfulLinks.categoriesCount', [size]);
  },

  /** Adds the id, or takes it out. */
  updateSelectedItems(selected: ReadonlySet<string>, id: string): ReadonlySet<string> {
    const next = new Set(selected);
    if (!next.delete(id)) next.add(id);
    return next;
  },

  /** Of a path on the own site the whole address. It leads to no other one, whatever it begins with. */
  toAddress: (href: string) =>
    isExternalLink(href) ? href : `${location.origin}/${href.replace(/^[\\/]+/, '')}`,

  openExternalLink: (address: string) =>
    SystemBrowser.open(HelpLinksUtils.toAddress(address), Device.mobile ? '_system' : '_blank'),
};
