import { classNames } from '../../../core/dom/domUtils';
import { Icon } from '../../icons/Icon';
import { UserPicture } from '../../people/UserPicture';
import { readField } from '../../table/TableColumn';
import { type CurrencyValueSettings, formatCurrencyValue } from './formatCurrencyValue';
import './cells.css';

/** The fields that a column's header shows in a table that compares items, such as insurance plans. */
export interface HeaderRendererConfig {
  primaryValueKey?: string;
  secondaryValueKey?: string;
  pictureUrlKey?: string;
  currencyValue?: {
    key: string;
    settings?: CurrencyValueSettings;
    /** Names the field for the arrow beside the amount: "up", any other text for down, empty for none. */
    arrowKey?: string;
  };
}

interface HeaderCellContentProps extends HeaderRendererConfig {
  dataItem: object;
  /** Modifiers that make long amounts smaller. */
  currencyModifiers?: string;
  isMobile?: boolean;
}

/** The header of an item that is compared with others: its price, picture and name. */
export function HeaderCellContent({
  primaryValueKey,
  secondaryValueKey,
  pictureUrlKey,
  currencyValue,
  currencyModifiers,
  dataItem,
  isMobile,
}: HeaderCellContentProps) {
  const read = (key?: string) => {
    const value = key && readField(dataItem, key);
    return value || value === 0 ? String(value) : '';
  };
  const picture = read(pictureUrlKey);
  const arrow = read(currencyValue?.arrowKey);
  const amount =
    currencyValue &&
    formatCurrencyValue(readField(dataItem, currencyValue.key), currencyValue.settings);
  const texts = [
    ['c-header-cell-content__primary', read(primaryValueKey)],
    ['c-header-cell-content__secondary', read(secondaryValueKey)],
  ] as const;
  return (
    <div className={classNames('c-header-cell-content', isMobile && 'm-mobile')}>
      {amount && (
        <div
          className={classNames('c-header-cell-content__header', currencyModifiers)}
          title={amount}
        >
          {amount}
          {arrow && <Icon icon={arrow === 'up' ? 'icon-ascending' : 'icon-descending'} />}
        </div>
      )}
      <div className={classNames('c-header-cell-content__main', picture && 'm-has-picture')}>
        {picture && <UserPicture size="large" photo_href={picture} />}
        {texts.map(
          ([className, text]) =>
            text && (
              <div key={className} className={className} title={text}>
                {text}
              </div>
            ),
        )}
      </div>
    </div>
  );
}
