/*
 * Gathers the entries of a report row's menu and turns them into menu items. Both sources of
 * actions, the row's own cells and the groups in `rowData.rowActions`, go through `toAction`,
 * which lets the converter of a cell render it. What comes out is plain React content, so the
 * later steps look into the rendered element: `isButton` decides whether an action can be sorted
 * by its text and rebuilt as a menu button, or is shown as it is.
 */
import { isValidElement, type ReactElement, type ReactNode } from 'react';
import type { ClassicButtonProps } from '../../../components/buttons/ButtonProps';
import { StyledButton } from '../../../components/buttons/StyledButton';
import type {
  BasicReportContext,
  ReportRowData,
} from '../../../components/lookupsReportBased/common/reportContract';
import { ActionsPopoverSeparator } from '../../../components/popovers/menus/ActionsPopoverSeparator';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import { PAGE_LOCALE } from '../../../core/i18n/localize';
import { compareTexts } from '../../../core/text/compareTexts';
import { capitalize } from '../../../core/text/stringUtils';
import { isObject } from '../../../runtime/objects/objectUtils';
import type { ReportColumn } from '../../model/reportRecords';
import { CellBoundary } from '../CellBoundary';
import type { ConvertersFactory } from '../ConvertersFactory';

export interface RowActionsSource {
  rowData: ReportRowData;
  reportContext: BasicReportContext;
  onConvert: ConvertersFactory;
}

/** An entry of a row's menu, as rendered by a converter. */
export interface RowAction {
  key: string;
  content: ReactNode;
}

interface RowActionGroup {
  label: string;
  isDefault: boolean;
  actions: RowAction[];
}

/** The actions that come from the row's own cells, such as links and buttons. */
export const listControlActions = (
  controlColumns: readonly ReportColumn[],
  { rowData, ...source }: RowActionsSource,
) => controlColumns.flatMap(({ name }) => toAction(rowData[name], name, source));

/**
 * Returns a list of one action or none, so that callers can use `flatMap`. A cell that isn't an
 * object, or whose converter renders nothing, leaves no entry.
 */
function toAction(
  cell: unknown,
  key: string,
  { reportContext, onConvert }: Omit<RowActionsSource, 'rowData'>,
): RowAction[] {
  if (!isObject(cell)) return [];
  const content = onConvert(cell).renderControlActionItem(cell, reportContext);
  return content ? [{ key, content }] : [];
}

/** The actions that the service offers for the row, in groups. */
export function listRowActionGroups({ rowData, ...source }: RowActionsSource): RowActionGroup[] {
  const { rowActions } = rowData;
  if (!Array.isArray(rowActions)) return [];
  const groups = rowActions.filter(isObject).map(({ label, converters, ...group }, place) => {
    const cells = Array.isArray(converters) ? converters : [];
    // The key is built from positions: the second cell of the first group gets `0_1`. The index
    // counts cells before empty ones drop out, so keys stay unique.
    const actions = cells.flatMap((cell, index) => toAction(cell, `${place}_${index}`, source));
    const isDefault = Boolean(group.default);
    // Only a default group is sorted; the others keep the order in which they came. Sorting in
    // place is fine because `flatMap` has just created the array.
    if (isDefault) actions.sort((a, b) => compareTexts(getText(a), getText(b)));
    return { label: typeof label === 'string' ? label : '', isDefault, actions };
  });
  // This has to come after the conversion, because a group with cells can still end up without
  // actions, and it would then leave a separator with nothing below it.
  return groups.filter(({ actions }) => actions.length > 0);
}

const getText = ({ content }: RowAction) => {
  // Gives `false` for content that isn't a button, and an element for a button whose children
  // aren't plain text. Both count as an empty text when sorting.
  const text = isButton(content) && (content.props.label || content.props.children);
  return typeof text === 'string' ? text : '';
};

/**
 * Any element with an `onClick` prop counts as a button, whatever its component. An element that
 * handles clicks inside its own component doesn't.
 */
const isButton = (content: ReactNode): content is ReactElement<ClassicButtonProps> =>
  isValidElement<ClassicButtonProps>(content) && Boolean(content.props.onClick);

export const toGroupItems = (groups: readonly RowActionGroup[]): MenuItem[] =>
  groups.flatMap(({ label, isDefault, actions }, place) => {
    const items = actions.map(toMenuItem);
    // A default group needs no heading while it is alone. Next to other groups it gets a separator
    // like them.
    if (isDefault && groups.length === 1) return items;
    const key = `report_actions_popover_sep_${place}`;
    const text = capitalize(label.toLocaleLowerCase(PAGE_LOCALE));
    return [{ component: ActionsPopoverSeparator, props: { key, text } }, ...items];
  });

/** Converts an action to a menu item. Content that isn't a button renders itself. */
export function toMenuItem({ key, content }: RowAction): MenuItem {
  if (!isButton(content)) return { component: OwnEntry, props: { key, content } };
  // Only these props reach the menu entry. Anything else that the rendered button had, such as its
  // own style, is left behind.
  const { label, children, disabled, onClick, ariaLabel, trackingId } = content.props;
  return {
    component: StyledButton,
    props: {
      key,
      disabled,
      onClick,
      ariaLabel,
      trackingId,
      noPresetStyles: true,
      children: label || children,
    },
  };
}

const OwnEntry = ({ content }: { content: ReactNode }) => <CellBoundary>{content}</CellBoundary>;
