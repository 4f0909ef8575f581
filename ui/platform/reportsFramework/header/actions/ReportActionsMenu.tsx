/*
 * Builds the menu of a report's actions and hosts their popups. The menu's entries get an
 * `ActionPopupState`, through which an action can open its popup by storing its id here. The
 * popups are rendered beside the menu, not inside it, so they remain when the menu closes. While
 * the menu is open, the component follows the whole state of the report; while it is closed, only
 * the few values it selects.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useState } from 'react';
import { MenuPopover } from '../../../components/popovers/menus/MenuPopover';
import { whenPainted } from '../../../core/dom/whenPainted';
import { useOwnedReport, useReport } from '../../api/useReport';
import { loadSettingsButton } from '../../filters/specialSettings/AdditionalSettingsButton';
import { findAdditionalSettings } from '../../filters/specialSettings/settingsTypes';
import { isLoading, ReportLoadingState } from '../../model/ReportState';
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
  /** Whether the menu contains the view modes, since there is no space for a separate button. */
  hasModes?: boolean;
  modifiers?: string;
}

/** The menu with all actions for a report, and the popups that these actions open. */
export function ReportActionsMenu({ hasModes, modifiers }: ReportActionsMenuProps) {
  const report = useOwnedReport();
  const modes = useReportModes();
  const [isOpen, setIsOpen] = useState(false);
  // A single id, so at most one of these popups is open, and opening another replaces it.
  const [openPopup, setOpenPopup] = useState<ReportActionId>();
  // Loading disables the menu, unless the debug action is visible: then the menu can still be
  // opened while the report loads.
  const isDisabled = useReport(
    ({ loadingState }) => isLoading(loadingState) && !debugAction.isVisible?.(report),
  );
  // Renders the menu with each change of the report's state, but only while the menu is open.
  useReport((state) => (isOpen ? state : undefined));

  // Selects a boolean rather than the settings themselves, so the effect below runs again only
  // when the answer changes, not with each new `selectors` object.
  const hasSettings = useReport(
    ({ loadingState, selectors }) =>
      loadingState === ReportLoadingState.LOADED && findAdditionalSettings(selectors) !== undefined,
  );
  useEffect(() => {
    // Waits for the paint so that this loading doesn't delay the first display of the report. A
    // failure is only logged, and the menu keeps working.
    if (hasSettings) whenPainted().then(loadSettingsButton).catch(console.error);
  }, [hasSettings]);

  const getPopup = (id: ReportActionId): ActionPopupState => ({
    isOpened: openPopup === id,
    onOpen: () => setOpenPopup(id),
    // Clears the id only if it is still this action's own. If the popup of one action opens that
    // of another and then reports its own closing, the second one stays open.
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
