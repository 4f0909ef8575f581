/*
 * Turns the saved views of a report into the sorted rows of the popup, and finds a replacement
 * when the current view is gone. `listViewRows` filters first, then adds the owner's name and the
 * user's rights, and sorts last, because the comparators read the added name. The functions don't
 * change the arrays they are given.
 */
import { localize } from '@tovu/i18n';
import { readDateValue, toMoment } from '../../../core/dates/dateValues';
import { compareTexts } from '../../../core/text/compareTexts';
import type { SavedReportSetting } from '../../../services/reports/reportViewRecords';
import type { ReportSortItem } from '../../model/reportRecords';
import {
  canDeleteSetting,
  canEditSetting,
  getSettingsGroup,
  type SettingsGroup,
} from '../../model/savedSettingRights';
import { isForCompany, isOwnedByUser } from '../sharing/sharing';
import './texts';

/** A saved view as a row of the popup that lists all saved views of a report. */
export interface ManageViewsRow extends SavedReportSetting {
  ownerDisplayName: string;
  canEdit: boolean;
  canDelete: boolean;
}

export interface ViewsListing {
  filter?: SettingsGroup | '';
  sorting: readonly ReportSortItem[];
}

/** The views of a group, or all views, in the selected order. */
export const listViewRows = (
  views: readonly SavedReportSetting[],
  { filter, sorting }: ViewsListing,
): ManageViewsRow[] =>
  views
    .filter((view) => !filter || getSettingsGroup(view) === filter)
    .map((view) => ({
      ...view,
      ownerDisplayName: getOwnerName(view),
      canEdit: canEditSetting(view),
      canDelete: canDeleteSetting(view),
    }))
    .sort(buildViewsComparator(sorting));

/**
 * The order of the checks matters: a view with a `source_template` gets the fixed label even if it
 * has an owner.
 */
function getOwnerName({ owner, access, source_template }: SavedReportSetting) {
  if (source_template) return localize('pallo.orvantis');
  if (isOwnedByUser(owner)) return localize('reports.manageViewsOwnerMyself');
  if (owner) return owner.display_name ?? '';
  return localize(isForCompany(access.type) ? 'core.company' : 'reports.systemUserName');
}

type Compare = (a: ManageViewsRow, b: ManageViewsRow) => number;

/** Compares rows by one of their texts. Rows without this text come first. */
const byText =
  (field: 'name' | 'description' | 'ownerDisplayName'): Compare =>
  (a, b) =>
    compareTexts(a[field] ?? '', b[field] ?? '');

const COMPARE: Record<string, Compare> = {
  name: byText('name'),
  description: byText('description'),
  ownerDisplayName: byText('ownerDisplayName'),
  created: (a, b) => getMinutes(a) - getMinutes(b),
  // Puts default views last in ascending order, and treats a missing value as false.
  default: (a, b) => Number(Boolean(a.default)) - Number(Boolean(b.default)),
};

/**
 * Rounds down to whole minutes, so 61,000 ms and 119,000 ms both give 1 and tie. A missing date
 * gives 0.
 */
function getMinutes({ created }: ManageViewsRow) {
  const date = created ? readDateValue(created) : undefined;
  return date ? Math.floor(toMoment(date, 'UTC').epochMilliseconds / 60_000) : 0;
}

function buildViewsComparator(sorting: readonly ReportSortItem[]): Compare {
  return (a, b) => {
    for (const { name, isDescending } of sorting) {
      // An unknown column counts as a tie, so the next sort item decides.
      const order = COMPARE[name]?.(a, b) ?? 0;
      if (order !== 0) return isDescending ? -order : order;
    }
    // Keeps the order stable for equal rows. The ids ascend even if the sorting is descending.
    return a.id - b.id;
  };
}

/** The view to open if the current one is no longer listed. */
export function findViewToOpen(rows: readonly ManageViewsRow[], currentSettingsId: number) {
  // Needs unfiltered rows, or a view that is merely hidden would seem gone.
  if (rows.some(({ id }) => id === currentSettingsId)) return undefined;
  // Gives `undefined` if no row is a default.
  return rows.findLast((row) => row.default)?.id;
}
