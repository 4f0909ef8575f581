import { useState } from 'react';
import { SelectUnified, type SelectUnifiedProps } from '../../selection/SelectUnified';
import { isGroup, readField, type SelectEntry, toText } from '../../selection/selectEntries';

interface SelectCellProps extends Omit<SelectUnifiedProps, 'onChange'> {
  onChange?: (value: unknown) => void;
}

const NONE: readonly SelectEntry[] = [];

/**
 * A select in a cell. A table can have hundreds of selects with as many options each, so a select renders
 * only the selected option until the user points at it or focuses it.
 */
export function SelectCell({ options = NONE, onChange, ...props }: SelectCellProps) {
  const [isNear, setIsNear] = useState(false);
  const { value, valueFieldName = 'value' } = props;
  const find = (text: string) =>
    listOptions(options).find((option) => toText(readField(option, valueFieldName)) === text);
  const chosen = find(toText(value)) ?? options[0];
  const renderAllOptions = () => setIsNear(true);
  // Finds the option's own value, since the select reports texts only.
  const report = (text: string) => {
    const option = find(text);
    onChange?.(option ? readField(option, valueFieldName) : text);
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: only notices that the user approaches the select.
    <div onPointerEnter={renderAllOptions} onFocus={renderAllOptions}>
      <SelectUnified {...props} options={isNear ? options : chosen && [chosen]} onChange={report} />
    </div>
  );
}

const listOptions = (entries: readonly SelectEntry[]): readonly SelectEntry[] =>
  entries.flatMap((entry) => (isGroup(entry) ? listOptions(entry.options) : [entry]));
