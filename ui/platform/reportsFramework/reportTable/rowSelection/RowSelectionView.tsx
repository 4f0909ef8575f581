import { localize } from '@tovu/i18n';
import { useId } from 'react';
import { CompactRadioButtonsOn } from '../../../components/density/densityIndex';
import { useCompactModifiers } from '../../../components/density/useDensity';
import { CheckBox } from '../../../components/selection/CheckBox';
import { RadioButton } from '../../../components/selection/RadioButton';
import { classNames } from '../../../core/dom/domUtils';
import { buildMessage } from '../../../core/text/messages';
import { RowSelectionMode } from '../../model/reportRecords';
import './texts';

export interface RowSelectionViewProps {
  reportRowSelectionMode: RowSelectionMode;
  isRowSelectionEnabled: boolean;
  isGroup?: boolean;
  isChecked: boolean;
  /** The text by which users recognize the row. The label of the row's checkbox contains it. */
  rowDescription?: string;
  /** Whether the Tab key reaches the row's radio button, which is the default. */
  isTabStop?: boolean;
  onFocus?: () => void;
  /** Called on each click on the row's radio button, even if the button is selected already. */
  onClickRadioWrapper: () => void;
  onCheckCheckbox: (isChecked: boolean) => void;
}

export function RowSelectionView({
  reportRowSelectionMode,
  isRowSelectionEnabled,
  isGroup,
  isChecked,
  rowDescription,
  isTabStop = true,
  onFocus,
  onClickRadioWrapper,
  onCheckCheckbox,
}: RowSelectionViewProps) {
  const id = useId();
  const compact = useCompactModifiers();
  const shared = {
    modifiers: 'm-box',
    checked: isChecked,
    disabled: !isRowSelectionEnabled,
    ariaLabel: rowDescription && buildMessage(localize('core.selectCostCenter'), rowDescription),
  };
  if (reportRowSelectionMode !== RowSelectionMode.SINGLE_SELECT) {
    return <CheckBox {...shared} onChange={onCheckCheckbox} />;
  }
  if (isGroup) return null;
  return (
    <div className={classNames('c-report-row-selection m-single-select', compact)}>
      <CompactRadioButtonsOn>
        <RadioButton
          {...shared}
          // Each radio button has its own name: in one group, an arrow key would select the next row at once.
          name={id}
          data-row-stop=""
          tabIndex={isTabStop ? 0 : -1}
          onFocus={onFocus}
          onClick={onClickRadioWrapper}
          onKeyUp={(event) => {
            // The space bar also clicks a selected radio button, for which browsers trigger no click.
            if (event.key !== ' ' || !isChecked) return;
            event.preventDefault();
            onClickRadioWrapper();
          }}
        />
      </CompactRadioButtonsOn>
    </div>
  );
}
