/*
 * Shows the actions of a row in one of two menus. If row actions are unavailable or have no
 * groups, the actions of the control columns become the content of an `ActionsPopover`, or nothing
 * is rendered if there are none. Otherwise a `MenuPopover` gets a function that builds its entries
 * from the groups and the control columns. Both ways read the same `source`, which holds the props
 * left over after the menu's own are taken out.
 */
import { localize } from '@tovu/i18n';
import { Fragment } from 'react';
import { isPushButton } from '../../../components/buttons/withNoPresetStylesChildren';
import { ActionsPopover } from '../../../components/popovers/menus/ActionsPopover';
import { MenuPopover } from '../../../components/popovers/menus/MenuPopover';
import { classNames } from '../../../core/dom/domUtils';
import type { ReportColumn } from '../../model/reportRecords';
import { reportToggles } from '../../model/reportToggles';
import { CellBoundary } from '../CellBoundary';
import {
  listControlActions,
  listRowActionGroups,
  type RowAction,
  type RowActionsSource,
  toGroupItems,
  toMenuItem,
} from './rowActions';
import './texts';

const ICON = 'icon-more-actions';
const TRACKING_ID = 'fb9a7d93-2f6a-4635-be35-eaaed49eb001';

interface ControlColumnsActionsPopoverProps extends RowActionsSource {
  controlColumns?: readonly ReportColumn[];
  /**
   * If this is left out, it counts as false and the row's action groups aren't even listed.
   */
  isRowActionsAvailable?: boolean;
  buttonClasses?: string;
  /** The ids of the name and value of a group of rows, which label the menu with the group's actions. */
  groupLabelIds?: { name: string; value: string };
  /**
   * This and the mobile flag affect only the menu with row actions: a compact view gives
   * `m-big-icon`, and also `m-compact` unless the mobile version is rendered.
   */
  isCompactView?: boolean;
  isRenderMobileVersion?: boolean;
  onOpen?: () => void;
  onClose?: () => void;
}

/** The menu with the actions of a report's row, or of a group of rows. */
export function ControlColumnsActionsPopover({
  controlColumns = [],
  isRowActionsAvailable,
  buttonClasses,
  groupLabelIds,
  isCompactView,
  isRenderMobileVersion,
  onOpen,
  onClose,
  ...source
}: ControlColumnsActionsPopoverProps) {
  const listGroups = () => (isRowActionsAvailable ? listRowActionGroups(source) : []);
  const listActions = () => listControlActions(controlColumns, source);
  // The groups are listed on each render to choose the menu, and again when the entries are built,
  // so listing them must not have side effects.
  if (!listGroups().length) {
    return (
      <ControlActionsMenu
        buttonClasses={buttonClasses}
        groupLabelIds={groupLabelIds}
        onOpen={onOpen}
        onClose={onClose}
        actions={listActions()}
      />
    );
  }

  // The entries are created when the menu opens: a page has thousands of menus, and few are opened.
  const listEntries = () => {
    const groupItems = toGroupItems(listGroups());
    // Without control columns there is nothing to set the groups apart from, so they form the top
    // level of the menu.
    if (!controlColumns.length) return groupItems;
    const allActions = {
      props: { key: 'report_actions_popover_allActions', label: 'All actions' },
      children: groupItems,
    };
    // Two control actions give three entries: these two, then "All actions" with the groups
    // inside.
    return [...listActions().map(toMenuItem), allActions];
  };
  // The row's description follows this name in the label, which tells the menus of different rows
  // apart. A missing description is filtered out.
  const name = localize(reportToggles.hasPinnedDrops() ? 'core.rowLevelActions' : 'core.actions');
  return (
    <MenuPopover
      onOpen={onOpen}
      onClose={onClose}
      iconName={ICON}
      trackingId={TRACKING_ID}
      isCapitalizeItems={false}
      isScrollLargeContent
      buttonClasses={classNames(buttonClasses, {
        'm-compact': isCompactView && !isRenderMobileVersion,
        'm-big-icon': isCompactView,
      })}
      ariaLabel={[name, source.rowData.rowDescription].filter(Boolean).join(' ')}
      menuItems={listEntries}
    />
  );
}

/**
 * Push buttons are placed directly in the popover. Other content gets a `CellBoundary` of its own,
 * so that one failing action doesn't take the others with it.
 */
function ControlActionsMenu({
  actions,
  groupLabelIds,
  ...popoverProps
}: Pick<
  ControlColumnsActionsPopoverProps,
  'buttonClasses' | 'groupLabelIds' | 'onOpen' | 'onClose'
> & { actions: readonly RowAction[] }) {
  if (!actions.length) return null;
  const name = localize('core.moreActions');
  // The ids "g1" and "v1" give the label "g1 v1 g1MoreActions": the group's name, its value, then
  // the hidden text below. The group's name id must be unique on the page, or this derived id
  // isn't either.
  const ownId = groupLabelIds && `${groupLabelIds.name}MoreActions`;
  return (
    <>
      {ownId && (
        <span id={ownId} className="u-visually-hidden">
          {name}
        </span>
      )}
      <ActionsPopover
        {...popoverProps}
        iconName={ICON}
        {...(groupLabelIds
          ? { ariaLabelledBy: `${groupLabelIds.name} ${groupLabelIds.value} ${ownId}` }
          : { ariaLabel: name })}
      >
        {actions.map(({ key, content }) =>
          isPushButton(content) ? (
            <Fragment key={key}>{content}</Fragment>
          ) : (
            <CellBoundary key={key}>{content}</CellBoundary>
          ),
        )}
      </ActionsPopover>
    </>
  );
}
