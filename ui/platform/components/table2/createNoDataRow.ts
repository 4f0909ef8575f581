/*
 * Builds a row whose `singleCell` holds the `NoData` message, with padding that depends on the
 * mobile flag and the message look.
 */
import { localize } from '@tovu/i18n';
import { hasNewMessageLook } from '../../core/user/companyLook';
import { NoData } from '../display/NoData';
import '../wrappers/texts';
import type { BaseTableRow } from './baseTable/TableParts';
import type { CellModifications } from './cellModel';
import type { GridTableProps } from './gridTableTypes';

/** A row across all columns with the message that there are no records. */
export function createNoDataRow(
  { config: { isMobile, noDataMessage } = {} }: Pick<GridTableProps, 'config'>,
  modifications: CellModifications = { isNoBorder: true },
): BaseTableRow {
  const isRounded = hasNewMessageLook();
  // Only a mobile table without the new look loses its padding.
  const padding = isMobile && !isRounded ? 'NO_PADDING' : 'EXPANDED';
  const message = noDataMessage ?? localize('core.noDataToDisplay');
  // The caller's `modifications` are spread last, so they can override the padding. Passing them
  // also replaces the default that removes the border.
  return {
    id: 'no-data',
    cells: {},
    isNoFocus: true,
    singleCell: {
      content: { Component: NoData, componentProps: { message, isRounded } },
      modifications: { padding, ...modifications },
    },
  };
}
