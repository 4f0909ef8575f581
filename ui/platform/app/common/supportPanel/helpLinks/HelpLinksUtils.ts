import { localize } from '@tovu/i18n';
import { SystemBrowser } from '../../../../core/navigation/SystemBrowser';
import { Device } from '../../../../core/shell/Device';
import { findGroup, type HelpCategory } from './helpCategories';
import './texts';

/** The estimated height of a search result, in px. */
const RESULT_HEIGHT = 141;
const RESULT_GAP = 4;
const SMALLEST_PAGE = 7;

const isExternalLink = (address: string) => address.startsWith('http');

/** A category's icon, and the label and class of its group: `undefined` for unknown categories. */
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

  /** Calculates how many results to load at a time: as many as the list has room for, but at least 7. */
  calculatePageSize({ availableHeight }: { availableHeight: number }) {
    const fitting = (availableHeight - RESULT_HEIGHT) / (RESULT_HEIGHT + RESULT_GAP) + 1;
    return Math.max(SMALLEST_PAGE, Math.floor(fitting));
  },

  /** A short description of the categories selected for the help search. */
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

  /** Adds a category's id to the selected ones, or removes it if it is among them. */
  updateSelectedItems(selected: ReadonlySet<string>, id: string): ReadonlySet<string> {
    const next = new Set(selected);
    if (!next.delete(id)) next.add(id);
    return next;
  },

  /** Adds the client's own origin to a path. A path can't lead to another site, whatever it starts with. */
  toAddress: (href: string) =>
    isExternalLink(href) ? href : `${location.origin}/${href.replace(/^[\\/]+/, '')}`,

  openExternalLink: (address: string) =>
    SystemBrowser.open(HelpLinksUtils.toAddress(address), Device.mobile ? '_system' : '_blank'),
};
