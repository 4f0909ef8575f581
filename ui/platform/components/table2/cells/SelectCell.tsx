import { useState } from 'react';
import { SelectUnified, type SelectUnifiedProps } from '../../selection/SelectUnified';
import { isGroup, readField, type SelectEntry, toText } from '../../selection/selectEntries';

interface SelectCellProps extends Omit<SelectUnifiedProps, 'onChange'> {
  onChange?: (value: unknown) => void;
}

const NONE: readonly SelectEntry[] = [];

/**
 * A select in a cell. There can be hundreds with as many options each, so it draws only the chosen one
 * until somebody points at it or gives it the focus.
 */
export function SelectCell({ options = NONE, onChange, ...props }: SelectCellProps) {
  const [isNear, setIsNear] = useState(false);
  const { value, valueFieldName = 'value' } = props;
  const find = (text: string) =>
    listOptions(options).find((option) => toText(readField(option, valueFieldName)) === text);
  const chosen = find(toText(value)) ?? options[0];
  const comeNear = () => setIsNear(true);
  // The element only knows texts.
  const report = (text: string) => {
    const option = find(text);
    onChange?.(option ? readField(option, valueFieldName) : text);
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only looks on.
    <div onPointerEnter={comeNear} onFocus={comeNear}>
      <SelectUnified {...props} options={isNear ? options : chosen && [chosen]} onChange={report} />
    </div>
  );
}

const listOptions = (entries: readonly SelectEntry[]): readonly SelectEntry[] =>
  entries.flatMap((entry) => (isGroup(entry) ? listOptions(entry.options) : [entry]));
