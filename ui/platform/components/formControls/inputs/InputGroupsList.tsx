import { useEffect, useRef } from 'react';
import { classNames, getActiveElement } from '../../../core/dom/domUtils';
import { focusFirstFocusableItemInContainer } from '../../../core/dom/focusableItems';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { AddButton } from '../../buttons/AddButton';
import { useCompactModifiers } from '../../density/useDensity';
import { BaseInputContext } from '../baseInput/baseInputContexts';
import { InputGroupsListRow } from './InputGroupsListRow';
import {
  type InputGroupHandlers,
  type InputGroupItem,
  type InputGroupRowsProps,
  withInputGroupsListFunctionality,
} from './inputGroupRows';
import './groupSection.css';
import './InputGroupsList.css';

interface InputGroupsListProps extends Pick<InputGroupRowsProps, 'onChange'>, InputGroupHandlers {
  configItems: readonly InputGroupItem[];
  title?: string;
  isDisabled?: boolean;
  isReadOnly?: boolean;
  maxRows?: number;
  /** Whether clearing the only row of inputs removes it, instead of emptying it. */
  isRemoveLastRowOnClear?: boolean;
  /** The errors of the inputs, by keys such as "0_date" for the input "date" in the first row. */
  errors?: Readonly<Record<string, unknown>> | null;
}

function ListView({
  rows,
  rowKeys,
  title,
  maxRows,
  isRemoveLastRowOnClear,
  onAddItem,
  onDeleteItem,
  onClearLastItem,
  ...rowProps
}: InputGroupsListProps) {
  const list = useRef<HTMLDivElement>(null);
  /** What was clicked last: the index of a row to delete, or the button that adds a row. */
  const pressed = useRef<number | 'add'>(undefined);
  const isSingle = rows.length === 1;
  const remove = useEvent((index: number) => {
    pressed.current = index;
    if (isSingle && !isRemoveLastRowOnClear) onClearLastItem();
    else onDeleteItem(index);
  });

  // If the clicked button was removed, the focus moves to the next button, or into the new row.
  // biome-ignore lint/correctness/useExhaustiveDependencies: new keys mean that rows were added or deleted.
  useEffect(() => {
    const { current: place } = pressed;
    pressed.current = undefined;
    if (place === undefined || getActiveElement() !== document.body) return;
    if (place === 'add') {
      const newRow = list.current?.querySelector('.c-input-groups-list__grid-row:last-child');
      focusFirstFocusableItemInContainer(newRow);
      return;
    }
    const buttons = list.current?.querySelectorAll<HTMLElement>(
      '.c-input-groups-list__button-delete > button, .c-input-groups-list__buttons-area > button',
    );
    buttons?.[place]?.focus();
  }, [rowKeys]);

  return (
    <div className="c-group-section m-small-border">
      {title && (
        <h3 className="title" data-test="title">
          {title}
        </h3>
      )}
      <div ref={list} className={classNames('c-input-groups-list', useCompactModifiers())}>
        <div className="c-input-groups-list__grid">
          {rows.map(({ values, rowKey }, index) => (
            <BaseInputContext.LabelHidden key={rowKey ?? rowKeys[index]} isHidden={index > 0}>
              <InputGroupsListRow
                {...rowProps}
                index={index}
                values={values}
                isSingle={isSingle}
                onRemove={remove}
              />
            </BaseInputContext.LabelHidden>
          ))}
        </div>
        {(!maxRows || rows.length < maxRows) && (
          <span className="c-input-groups-list__buttons-area">
            <AddButton
              isDisabled={rowProps.isDisabled || rowProps.isReadOnly}
              onClick={() => {
                pressed.current = 'add';
                onAddItem();
              }}
              ignorePaddingsMode="LEFT"
            />
          </span>
        )}
      </div>
    </div>
  );
}
ListView.displayName = 'InputGroupsList';

/** Rows that all have the same inputs, such as several pairs of a type and a date. */
export const InputGroupsList = withInputGroupsListFunctionality()(ListView);
