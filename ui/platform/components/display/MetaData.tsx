import { classNames } from '../../core/dom/domUtils';
import type { ModifiersValue } from '../../core/react/classNames';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { Icon } from '../icons/Icon';
import { getColorTokenByName } from '../theming/tokensUtils';
import './MetaData.css';

export interface MetaDataItem {
  text: string;
  icon?: string;
  /** The name of the colour token for the text and its icon. */
  colorToken?: string;
}

const validator = new ModifiersValidator({ 'm-spacing-max': true });

interface MetaDataProps {
  metadata?: readonly MetaDataItem[];
  /** "m-spacing-max" puts more space between the texts. */
  modifiers?: ModifiersValue;
}

/** A row of short facts about a record, each with an optional icon and colour. */
export function MetaData({ metadata = [], modifiers }: MetaDataProps) {
  const surface = useBackgroundModifiers();
  // Uses the colours of tokens only on light backgrounds, for which they are designed.
  const getColor = (token?: string) => (surface.length ? undefined : getColorTokenByName(token));
  return (
    <ul className={classNames('c-metadata', surface, validator.getModifiers(modifiers))}>
      {metadata.map(({ text, icon, colorToken }, index) => (
        <li
          key={`${text}_${index}`}
          className="c-metadata__item"
          style={{ color: getColor(colorToken) || undefined }}
        >
          {icon && <Icon icon={icon} />}
          <span className="c-metadata__text">{text}</span>
        </li>
      ))}
    </ul>
  );
}
