/*
 * Creates renderers for cells that hold buttons or menus instead of plain values. Each one maps a
 * column's props and the cell's place to a component and its props, through `createFactory`.
 * Callbacks with a `place` parameter learn from it which record and column they serve. Only the
 * action popover writes to the record, by calling `change`; the others leave any effect to the
 * column's own handlers. None sets `isField`, so `keepCells` draws these cells again whenever
 * their row is rebuilt.
 */
import type { ComponentProps } from 'react';
import { Button } from '../../buttons/Button';
import { IconButton, type IconButtonProps } from '../../buttons/IconButton';
import { AttachmentsButton } from '../../display/AttachmentsButton';
import { FilterActionsPopover, type FilterOption } from '../../popovers/menus/FilterActionsPopover';
import { MenuPopover, type MenuPopoverProps } from '../../popovers/menus/MenuPopover';
import type { CellPlace } from '../cellModel';
import { ButtonsGroupCellContent } from '../cells/ButtonsGroupCellContent';
import { createFactory } from './createFactory';

/* The size of cells that contain only a button or a menu. */

const SMALL = { size: 'SMALL' } as const;

/**
 * The omitted props are those that the renderer sets itself or that have another form in a cell:
 * `onClick` gets the cell's place, not the event.
 */
interface ActionButtonProps extends Omit<IconButtonProps, 'iconName' | 'onClick' | 'isDisabled'> {
  icon: string;
  onClick?(place: CellPlace): void;
  isDisabled?: boolean;
}

/**
 * `modifiers` and `iconName` follow the spread, so a column can't replace them. The centered
 * alignment is only a default, which the column's `modifications` override.
 */
export const createActionButtonRenderer = createFactory<ActionButtonProps>(
  ({ props: { icon, onClick, ...props }, place }) => ({
    Component: IconButton,
    componentProps: {
      ...props,
      iconName: icon,
      modifiers: 'm-big-icon',
      isDisabled: place.isDisabled,
      onClick: () => onClick?.(place),
    },
  }),
  { hAlign: 'CENTER', ...SMALL },
);

interface AttachmentProps {
  getCount?(place: CellPlace): number;
  title?: string;
  trackingId?: string;
  onClick?(place: CellPlace): void;
}

/**
 * Without `getCount` the counter is undefined. No default size is given here, unlike for the other
 * buttons with an icon.
 */
export const createAttachmentRenderer = createFactory<AttachmentProps>(
  ({ props: { getCount, title, trackingId, onClick }, place }) => ({
    Component: AttachmentsButton,
    componentProps: {
      title,
      trackingId,
      counter: getCount?.(place),
      modifiers: 'm-big-icon',
      disabled: place.isDisabled,
      onClick: () => onClick?.(place),
    },
  }),
);

type ButtonsGroupContent = ComponentProps<typeof ButtonsGroupCellContent>;

/**
 * Both functions get the record alone, without the column's key or the disabled state.
 */
interface ButtonsGroupProps {
  getMainButton(place: Pick<CellPlace, 'dataItem'>): ButtonsGroupContent['mainButton'];
  getCollapsedButtons?(place: Pick<CellPlace, 'dataItem'>): ButtonsGroupContent['collapsedButtons'];
}

export const createButtonsGroupRenderer = createFactory<ButtonsGroupProps>(
  ({ props: { getMainButton, getCollapsedButtons }, place: { dataItem } }) => ({
    Component: ButtonsGroupCellContent,
    componentProps: {
      mainButton: getMainButton?.({ dataItem }),
      collapsedButtons: getCollapsedButtons?.({ dataItem }),
    },
  }),
);

interface DropdownItem {
  name?: string;
  value?: string;
  onClick?: () => void;
  isDisabled?: boolean;
}

interface DropdownProps extends Omit<MenuPopoverProps, 'menuItems' | 'disabled'> {
  getItems?(place: CellPlace): readonly DropdownItem[];
}

/**
 * The two classes precede the spread and can be replaced by the column, while `disabled` and
 * `menuItems` can't. An empty name falls back to the value: { name: '', value: 'Copy' } is labeled
 * "Copy". The items' `onClick` isn't given the place, so `getItems` has to build it into their
 * handlers.
 */
export const createDropdownRenderer = createFactory<DropdownProps>(
  ({ props: { getItems, ...props }, place }) => ({
    Component: MenuPopover,
    componentProps: {
      iconClasses: 'icon-field-dpd',
      buttonClasses: 'capitalize',
      ...props,
      disabled: place.isDisabled,
      menuItems: (getItems?.(place) ?? []).map(({ name, value, onClick, isDisabled }) => ({
        component: Button,
        props: { noPresetStyles: true, label: name || value, onClick, disabled: isDisabled },
      })),
    },
  }),
  SMALL,
);

interface ActionPopoverProps
  extends Omit<
    ComponentProps<typeof FilterActionsPopover>,
    'options' | 'selectedItem' | 'onFilterChange' | 'disabled'
  > {
  getOptions?(place: CellPlace): readonly FilterOption[];
  isDisabled?: boolean;
}

export const createActionPopoverRenderer = createFactory<ActionPopoverProps>(
  ({ props: { getOptions, isDisabled, ...props }, value, place, change }) => {
    // With the single option "open" and the value "Refused", `find` returns nothing and the
    // selected item becomes { value: 'Refused', name: 'Refused' }.
    const options = getOptions?.(place) ?? [];
    return {
      Component: FilterActionsPopover,
      componentProps: {
        ...props,
        options,
        // A value that matches no option is shown as well.
        selectedItem: options.find((option) => option.value === value) ?? { value, name: value },
        disabled: place.isDisabled || isDisabled,
        // Passes on the option's value, not the option, so the field keeps its plain form in the
        // copied record.
        onFilterChange: (_event: unknown, option: FilterOption) => change(option.value),
      },
    };
  },
  SMALL,
);
