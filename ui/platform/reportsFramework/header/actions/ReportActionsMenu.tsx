import { localize } from '@tovu/i18n';
import { Fragment, useState } from 'react';
import { MenuPopover } from '../../../components/popovers/menus/MenuPopover';
import { classNames } from '../../../core/dom/domUtils';
import type { ReportActionProps } from '../../api/ReportActionProps';
import { reportToggles } from '../../model/reportToggles';
import type { ActionPopupState } from './ReportAction';
import {
  buildActionItems,
  createSeparator,
  getReportAction,
  listReportActions,
  type ReportActionId,
} from './reportActions';
import '../texts';

/** All that can be done with a report, and the popups that stand beside the menu. */
export function ReportActionsMenu(props: ReportActionProps) {
  const { isExecuting, modeSwitcherItems, modifiers } = props;
  const [opened, setOpened] = useState<Partial<Record<ReportActionId, boolean>>>({});
  const getPopup = (id: ReportActionId): ActionPopupState => ({
    isOpened: opened[id] === true,
    onOpen: () => setOpened((others) => ({ ...others, [id]: true })),
    onClose: () => setOpened((others) => ({ ...others, [id]: false })),
  });
  const canDebug = getReportAction('DEBUG').isVisible?.(props);
  return (
    <>
      <MenuPopover
        disabled={isExecuting && !canDebug}
        menuItems={() => [
          ...(modeSwitcherItems
            ? [
                createSeparator(localize('reports.viewOptions')),
                ...modeSwitcherItems,
                createSeparator(),
              ]
            : []),
          ...buildActionItems(props, getPopup),
        ]}
        ariaLabel={localize(reportToggles.hasPinnedDrops() ? 'core.reportActions' : 'core.actions')}
        iconClasses="icon-more-actions"
        buttonClasses={classNames(reportToggles.hasFrozenFormats() && 'm-border', modifiers)}
      />
      {listReportActions().map(([id, action]) => (
        <Fragment key={id}>{action.buildPortal?.(props, getPopup(id))}</Fragment>
      ))}
    </>
  );
}
