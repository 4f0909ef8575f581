import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { getKey, listChildren } from '../../core/react/listChildren';
import { IconButton, type IconButtonProps } from '../buttons/IconButton';
import { CompactFontIconButtonsOn } from '../density/Density';
import { BaseInputContext } from '../formControls/baseInput/baseInputContexts';
import './texts';

interface DatedRowProps {
  index: number;
  isDeleteDisabled?: boolean;
  onDeleteItem: (index: number) => void;
  /** The row's inputs, such as a value and the date from which it applies. */
  children: ReactNode;
}

/** A row of inputs, with a button that deletes the row. Only the first row shows the inputs' labels. */
export function DatedRow({ index, isDeleteDisabled, onDeleteItem, children }: DatedRowProps) {
  const inputs = listChildren(children);
  return (
    <BaseInputContext.LabelHidden isHidden={index > 0}>
      <div className="eff-dated-group__grid" data-row>
        <ul style={{ '--cells': inputs.length }}>
          {inputs.map((input, place) => (
            <li key={getKey(input, place)}>
              <div className="legacy-f-do-not-use">{input}</div>
            </li>
          ))}
        </ul>
        <div className="eff-dated-group__float-item">
          <DeleteRowButton isDisabled={isDeleteDisabled} onClick={() => onDeleteItem(index)} />
        </div>
      </div>
    </BaseInputContext.LabelHidden>
  );
}

export const DeleteRowButton = (
  props: Pick<IconButtonProps, 'isDisabled' | 'onClick' | 'trackingId'>,
) => (
  <CompactFontIconButtonsOn>
    <IconButton
      {...props}
      iconName="icon-delete"
      title={localize('core.delete')}
      ariaLabel={localize('core.delete')}
    />
  </CompactFontIconButtonsOn>
);
