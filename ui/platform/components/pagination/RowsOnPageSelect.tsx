/*
 * Renders a labelled select of page sizes and reports the chosen one as a number, parsed from the
 * text that the select delivers. Its handle exposes `focusContent` alone, so the popover contents
 * can move the focus here without knowing the field.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useRef } from 'react';
import type { FieldElement } from '../formControls/baseInput/BaseInputProps';
import { SelectUnified } from '../selection/SelectUnified';
import './texts';

export interface RowsOnPageSelectProps {
  rowsOnPage: number;
  /**
   * Shown in the given order. The numbers serve as both label and value.
   */
  rowsOnPageOptions: readonly number[];
  onRowsOnPageChange: (rowsOnPage: number) => void;
  ref?: Ref<{ focusContent(): void }>;
}

export function RowsOnPageSelect({
  rowsOnPage,
  rowsOnPageOptions,
  onRowsOnPageChange,
  ref,
}: RowsOnPageSelectProps) {
  const select = useRef<FieldElement>(null);
  useImperativeHandle(ref, () => ({ focusContent: () => select.current?.focus() }), []);
  return (
    <div className="c-pagination-popover-rows-select">
      <SelectUnified
        label={localize('core.rowsOnPage')}
        options={rowsOnPageOptions.map((rows) => ({ label: String(rows), value: rows }))}
        value={rowsOnPage}
        inputRef={select}
        onChange={(rows) => onRowsOnPageChange(Number.parseInt(rows, 10))}
      />
    </div>
  );
}
