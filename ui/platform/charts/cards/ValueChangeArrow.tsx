import { Icon } from '../../components/icons/Icon';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import './ValueChangeArrow.css';

export const VALUE_CHANGE_TYPE = {
  GROWTH: 'GROWTH',
  DECREASE: 'DECREASE',
  NONE: 'NONE',
} as const;

export const VALUE_CHANGE_COLOR = { GREEN: 'green', RED: 'red' } as const;

type ValueOf<Values> = Values[keyof Values];

interface ValueChangeArrowProps {
  changeType: ValueOf<typeof VALUE_CHANGE_TYPE>;
  transparent?: boolean;
  /** Green for a good change, red for a bad one: the direction alone doesn't tell. */
  color?: ValueOf<typeof VALUE_CHANGE_COLOR>;
}

const DIRECTIONS: Partial<Record<ValueChangeArrowProps['changeType'], string>> = {
  GROWTH: 'm-top-arrow',
  DECREASE: 'm-bottom-arrow',
};

/** The arrow beside a changed value. Without a change, the arrow is transparent but keeps its space. */
export const ValueChangeArrow = ({ changeType, transparent, color }: ValueChangeArrowProps) => (
  <span
    className={classNames(
      'c-value-change-arrow',
      DIRECTIONS[changeType],
      (transparent || changeType === VALUE_CHANGE_TYPE.NONE) && 'm-transparent',
      color && `m-${color}`,
      useBackgroundModifiers(),
    )}
  >
    <Icon icon={changeType === VALUE_CHANGE_TYPE.GROWTH ? 'icon-ascending' : 'icon-descending'} />
  </span>
);
