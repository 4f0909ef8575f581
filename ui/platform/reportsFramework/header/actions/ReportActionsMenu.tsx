import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { MenuPopover } from '../../../components/popovers/menus/MenuPopover';
import { useOwnedReport, useReport } from '../../api/useReport';
import { isLoading } from '../../model/ReportState';
import { reportToggles } from '../../model/reportToggles';
import { useReportModes } from '../useReportModes';
import { debugAction } from './debugAction';
import type { ActionPopupState } from './ReportAction';
import {
  buildActionItems,
  createSeparator,
  listReportActions,
  type ReportActionId,
} from './reportActions';
import '../texts';

interface ReportActionsMenuProps {
  /** There is no room beside the menu for what chooses how the data are shown. */
  hasModes?: boolean;
  modifiers?: string;
}

/** All that can be done with a report, and the popups that stand beside the menu. */
export function ReportActionsMenu({ hasModes, modifiers }: ReportActionsMenuProps) {
  const report = useOwnedReport();
  const modes = useReportModes();
  const [isOpen, setIsOpen] = useState(false);
  const [openPopup, setOpenPopup] = useState<ReportActionId>();
  const isDisabled = useReport(
    ({ loadingState }) => isLoading(loadingState) && !debugAction.isVisible?.(report),
  );
  // Only an open menu follows the report.
  useReport((state) => (isOpen ? state : undefined));

  const getPopup = (id: ReportActionId): ActionPopupState => ({
    isOpened: openPopup === id,
    onOpen: () => setOpenPopup(id),
    onClose: () => setOpenPopup((current) => (current === id ? undefined : current)),
  });
  return (
    <>
      <MenuPopover
        disabled={isDisabled}
        onOpen={() => setIsOpen(true)}
        onClose={() => setIsOpen(false)}
        menuItems={() => [
          ...(hasModes && modes
            ? [
                createSeparator(localize('reports.viewOptions')),
                ...modes.buildItems(),
                createSeparator(),
              ]
            : []),
          ...buildActionItems(report, getPopup),
        ]}
        ariaLabel={localize(reportToggles.hasPinnedDrops() ? 'core.reportActions' : 'core.actions')}
        iconClasses="icon-more-actions"
        buttonClasses={modifiers}
      />
      {listReportActions().map(
        ([id, { Popup }]) => Popup && openPopup === id && <Popup key={id} {...getPopup(id)} />,
      )}
    </>
  );
}
