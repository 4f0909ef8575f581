import { useId } from 'react';
import type { CostCenterProvider } from '../../services/costCenters/CostCenterProvider';
import { ViewPopupService } from '../popups/ViewPopupService';
import type { CostCenterPopupProps } from './costCenterPopupSlot';
import { openCostCenterPopup } from './openCostCenterPopup';

/** What the cost center is for: hours (TS), time off (TOR) or anything else (DEF). */
export const VIEW_TYPES = { TS: 'TS', DEF: 'DEF', TOR: 'TOR' } as const;
export type CostCenterViewType = (typeof VIEW_TYPES)[keyof typeof VIEW_TYPES];

/** Settings of the popup for browsing, which lookups accept as props. */
export interface CostCenterLookupContext {
  costCenterProvider: CostCenterProvider;
  includePTO?: boolean;
  includePositions?: boolean;
  viewType?: CostCenterViewType;
}

type PopupOptions = CostCenterLookupContext &
  Pick<
    CostCenterPopupProps,
    | 'isMultiSelect'
    | 'isSameCCLevelsRequired'
    | 'selectedItems'
    | 'selectedCCRows'
    | 'ccLevel'
    | 'extraFooterElement'
    | 'onCCSelect'
  >;

const POPUP_ID = 'COST_CENTER_POPUP_ID';

/** The popup in which a lookup browses cost centers. It closes when something is chosen. */
export function useCostCenterPopup({
  costCenterProvider: provider,
  includePTO,
  includePositions,
  viewType = VIEW_TYPES.TS,
  ...popup
}: PopupOptions) {
  // Unique, since a lookup can be inside the popup of another lookup.
  const popupId = POPUP_ID + useId();
  const buildParams = ({ costCenterIndex, displayStyle, ...context }: CostCenterProvider) => ({
    index: costCenterIndex,
    display_type: displayStyle,
    id: context.timesheetId,
    Date: context.date,
    AccountId: context.accountId,
    limit_cc: context.limitcc,
    ViewType: viewType,
    includePTO,
    includePositions,
  });
  return {
    open() {
      openCostCenterPopup({ ...popup, popupId, provider, includePTO, buildParams });
    },
    close: () => ViewPopupService.close(popupId),
  };
}
