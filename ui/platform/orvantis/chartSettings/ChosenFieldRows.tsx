/*
 * Lays out the rows of chosen fields and decides which of them can be removed or followed by
 * another. The caller draws each row through `children` and receives ready-made actions for it.
 * Every action ends in `onChange` with a function from the old rows to the new ones, so the caller
 * owns the list.
 */
import { localize } from '@tovu/i18n';
import { type ComponentProps, Fragment, type ReactNode } from 'react';
import { ChartFormGroup } from '../../charts/settings/ChartFormGroup';
import { type ChosenFieldRow, useRowsFocus } from '../../charts/settings/ChosenFieldRow';
import { IconButton } from '../../components/buttons/IconButton';
import './EditPanel.css';
import './texts';

interface RowActions<Row> extends Pick<ComponentProps<typeof ChosenFieldRow>, 'remove' | 'add'> {
  change: (row: Row) => void;
}

interface ChosenFieldRowsProps<Row> {
  title: ReactNode;
  rows: readonly Row[];
  /**
   * With this many rows none can be removed. Above 0, the group is also marked as required.
   */
  minimum: number;
  maximum: number;
  /** Returns the row that the add button adds, or `undefined` if the chart can take no further field. */
  findNext: (rows: readonly Row[]) => Row | undefined;
  getName: (row: Row) => string;
  addLabel: string;
  /** The tooltip of the button that adds the first field, while there is no field to add. */
  noneLabel?: string;
  trackingIds: { remove: string; add: string };
  /**
   * Takes a function, so that changes in quick succession build on each other instead of on the
   * rows last rendered.
   */
  onChange: (getRows: (old: readonly Row[]) => readonly Row[]) => void;
  children: (row: Row, index: number, actions: RowActions<Row>) => ReactNode;
}

/** The fields that the user chooses for a chart, one in each row, within the limits of its type. */
export function ChosenFieldRows<Row extends { id?: number }>({
  title,
  rows,
  minimum,
  maximum,
  findNext,
  getName,
  addLabel,
  noneLabel = addLabel,
  trackingIds,
  onChange,
  children,
}: ChosenFieldRowsProps<Row>) {
  const list = useRowsFocus(rows.length);
  // With 3 rows and a maximum of 3, `findNext` isn't even asked.
  const canAdd = rows.length < maximum && findNext(rows) !== undefined;
  const add = () =>
    onChange((old) => {
      // Searched again in the current rows, which may have changed since the rendering. If nothing
      // is left to add, the same array goes back.
      const next = findNext(old);
      return next ? [...old, next] : old;
    });
  return (
    <ChartFormGroup title={title} isRequired={minimum > 0}>
      <div ref={list} className="c-chart-form__rows">
        {rows.map((row, index) => (
          <Fragment key={row.id}>
            {children(row, index, {
              // Rows are matched by id, not by index, so an earlier removal can't redirect the
              // change to a neighbour. This needs distinct ids, as do the keys above.
              change: (changed) =>
                onChange((old) => old.map((other) => (other.id === row.id ? changed : other))),
              remove: rows.length > minimum && {
                label: localize('reports.removeField', [getName(row)]),
                trackingId: trackingIds.remove,
                onClick: () => onChange((old) => old.filter(({ id }) => id !== row.id)),
              },
              add: canAdd &&
                index === rows.length - 1 && {
                  label: addLabel,
                  trackingId: trackingIds.add,
                  onClick: add,
                },
            })}
          </Fragment>
        ))}
        {!rows.length && (
          <IconButton
            iconName="icon-plus"
            modifiers="m-left-offset"
            buttonClasses="c-edit-chart__single-button"
            title={canAdd ? addLabel : noneLabel}
            isDisabled={!canAdd}
            onClick={add}
          >
            {localize('actions.add')}
          </IconButton>
        )}
      </div>
    </ChartFormGroup>
  );
}
