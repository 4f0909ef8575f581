import { localize } from '@tovu/i18n';
import { StyledButton } from '../../buttons/StyledButton';
import './texts';

interface FilterSelectorProps {
  active: boolean;
  title: string;
  /** Describes the filter's value; empty if the filter isn't set. */
  titleInfo: string;
  titleCounter?: string;
  onFilterClick: () => void;
  onCleanFilterClick: () => void;
}

/** An item in the list of filters. A click opens the filter's options. */
export const FilterSelector = ({
  active,
  title,
  titleInfo,
  titleCounter,
  onFilterClick,
  onCleanFilterClick,
}: FilterSelectorProps) => (
  <li className={active ? 'active' : undefined}>
    <button
      type="button"
      className="filters-box__tab"
      aria-current={active}
      onClick={onFilterClick}
    >
      <span className="title">
        {title} {titleCounter && <span className="counter">{titleCounter}</span>}
      </span>
      {titleInfo && <span className="info">{titleInfo}</span>}
    </button>
    {titleInfo && (
      <StyledButton
        noPresetStyles
        buttonClasses="btn-link"
        label={localize('actions.clear')}
        ariaLabel={localize('actions.clearNamed', [title])}
        onClick={onCleanFilterClick}
      />
    )}
  </li>
);
