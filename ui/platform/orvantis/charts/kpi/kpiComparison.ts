import { VALUE_CHANGE_COLOR, VALUE_CHANGE_TYPE } from '../../../charts/cards/ValueChangeArrow';

/** With what a card's value is compared. */
export interface KpiComparison {
  value?: number;
  /** Less is better. */
  isColorReverse?: boolean;
  /** "{difference}" stands for the difference: in `core` with `more` or `less`, in these as a number. */
  descriptionLabels: { equal: string; notEqual: { core: string; more: string; less: string } };
}

type ChangeType = keyof typeof VALUE_CHANGE_TYPE;

export const getValueDifference = (mainValue?: number | null, comparisonValue?: number | null) =>
  typeof mainValue === 'number' && typeof comparisonValue === 'number'
    ? mainValue - comparisonValue
    : null;

export function getChangeType(difference: number | null): ChangeType {
  if (!difference) return VALUE_CHANGE_TYPE.NONE;
  return difference > 0 ? VALUE_CHANGE_TYPE.GROWTH : VALUE_CHANGE_TYPE.DECREASE;
}

export function getChangeColor(changeType: ChangeType, isColorReverse = false) {
  if (changeType === VALUE_CHANGE_TYPE.NONE) return undefined;
  const isGood = (changeType === VALUE_CHANGE_TYPE.GROWTH) !== isColorReverse;
  return isGood ? VALUE_CHANGE_COLOR.GREEN : VALUE_CHANGE_COLOR.RED;
}
