import { memo } from 'react';
import { endForComponents } from '../../../core/react/endForComponents';
import type { RowSelectionParams } from '../../model/reportRecords';
import { RowSelectionView, type RowSelectionViewProps } from './RowSelectionView';
import { renderRowStyleMark } from './renderRowStyleMark';

interface RowSelectionProps
  extends Omit<
    RowSelectionViewProps,
    'isRowSelectionEnabled' | 'onClickRadioWrapper' | 'onCheckCheckbox'
  > {
  rowSelectionParams?: RowSelectionParams | null;
  rowStyle?: unknown;
  /** Called when the user selects or unselects the row. `isSingle`: only one row can be selected. */
  onChange: (isChecked: boolean, isSingle: boolean) => void;
}

/** The checkbox or radio button of a row or a group, and the row's colour. */
export const RowSelection = memo(function RowSelection({
  rowSelectionParams,
  rowStyle,
  onChange,
  ...view
}: RowSelectionProps) {
  return (
    <>
      {renderRowStyleMark(rowStyle)}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: only stops clicks from reaching the row. */}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: only stops clicks from reaching the row. */}
      <div onClick={endForComponents}>
        <RowSelectionView
          {...view}
          isRowSelectionEnabled={Boolean(rowSelectionParams?.isRowSelectionEnabled)}
          onClickRadioWrapper={() => onChange(!view.isChecked, true)}
          onCheckCheckbox={(isChecked) => onChange(isChecked, false)}
        />
      </div>
    </>
  );
});
