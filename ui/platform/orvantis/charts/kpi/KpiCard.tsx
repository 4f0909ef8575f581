/*
 * Shows one figure with its labels, and below it a sentence for each comparison with another
 * value. The raw value takes two paths: through `formatter` to the text, and to `Comparison`,
 * which subtracts the other value from it. The difference's sign then decides the arrow, the
 * wording and, together with `isColorReverse`, the color.
 */
import { memo } from 'react';
import {
  VALUE_CHANGE_COLOR,
  VALUE_CHANGE_TYPE,
  ValueChangeArrow,
} from '../../../charts/cards/ValueChangeArrow';
import { Template } from '../../../components/display/Template';
import { classNames } from '../../../core/dom/domUtils';
import './KpiCard.css';

interface KpiCardProps {
  dimensionLabel?: string;
  metricLabel?: string;
  /**
   * A string is displayed like a number but gets no comparisons, as only numbers are subtracted.
   */
  value?: number | string | null;
  /** Formats the card's value, and its differences from the values with which it is compared. */
  formatter?: (value: number | string) => string;
  valueColor?: string;
  visibilitySettings?: { metricsTitle?: boolean };
  comparisons?: readonly KpiComparison[];
  align?: 'left' | 'center' | 'right';
}

/** A card with a single figure, its metric, and the group that it is about, such as a cost center. */
export const KpiCard = memo(function KpiCard({
  dimensionLabel,
  metricLabel,
  value,
  formatter = String,
  valueColor,
  visibilitySettings = { metricsTitle: true },
  comparisons = [],
  align = 'center',
}: KpiCardProps) {
  // Only null and undefined become a dash. A value of 0 is a real figure and is formatted.
  const text = value === undefined || value === null ? '-' : formatter(value);
  return (
    <div className={`c-kpi-card m-align-${align}`} data-kpi-card>
      {dimensionLabel && <div className="c-kpi-card__label">{dimensionLabel}</div>}
      <div className="c-kpi-card__value" style={{ '--letters': text.length, color: valueColor }}>
        {text}
      </div>
      {visibilitySettings.metricsTitle && metricLabel && (
        <div className="c-kpi-card__label">{metricLabel}</div>
      )}
      {comparisons.map((comparison, i) => (
        <Comparison key={i} comparison={comparison} value={value} formatter={formatter} />
      ))}
    </div>
  );
});

interface ComparisonProps extends Pick<KpiCardProps, 'value'> {
  comparison: KpiComparison;
  formatter: (value: number | string) => string;
}

function Comparison({ comparison, value, formatter }: ComparisonProps) {
  const { isColorReverse, descriptionLabels } = comparison;
  const difference = getValueDifference(
    typeof value === 'number' ? value : undefined,
    comparison.value,
  );
  // Null means that one side isn't a number, so nothing is shown. A difference of 0 goes on and
  // shows the `equal` text.
  if (difference === null) return null;
  const changeType = getChangeType(difference);
  if (changeType === 'NONE') {
    return <div className="c-kpi-card__comparison">{descriptionLabels.equal}</div>;
  }
  const color = getChangeColor(changeType, isColorReverse);
  const { core, more, less } = descriptionLabels.notEqual;
  // The wording tells the direction, so the number is written without its sign. For 38.5 against
  // 40, the difference is -1.5, and `less` gets "1.5".
  return (
    <div className="c-kpi-card__comparison">
      <ValueChangeArrow changeType={changeType} color={color} />
      <Template template={core}>
        <Template.Parameter name="difference">
          <span className={classNames('c-message-difference', color && `m-${color}`)}>
            <Template template={changeType === 'GROWTH' ? more : less}>
              <Template.Parameter name="difference">
                {formatter(Math.abs(difference))}
              </Template.Parameter>
            </Template>
          </span>
        </Template.Parameter>
      </Template>
    </div>
  );
}

/** Another value with which the card's value is compared. */
interface KpiComparison {
  value?: number;
  /** Whether a lower value of the card is better than a higher one. */
  isColorReverse?: boolean;
  /** In `core`, "{difference}" stands for `more` or `less`. In these two, it stands for the number. */
  descriptionLabels: { equal: string; notEqual: { core: string; more: string; less: string } };
}

/**
 * The functions below return members of VALUE_CHANGE_TYPE, while `Comparison` compares with the
 * literal names, so each member's value has to equal its key.
 */
type ChangeType = keyof typeof VALUE_CHANGE_TYPE;

const getValueDifference = (mainValue?: number | null, comparisonValue?: number | null) =>
  typeof mainValue === 'number' && typeof comparisonValue === 'number'
    ? mainValue - comparisonValue
    : null;

function getChangeType(difference: number | null): ChangeType {
  if (!difference) return VALUE_CHANGE_TYPE.NONE;
  return difference > 0 ? VALUE_CHANGE_TYPE.GROWTH : VALUE_CHANGE_TYPE.DECREASE;
}

function getChangeColor(changeType: ChangeType, isColorReverse = false) {
  if (changeType === VALUE_CHANGE_TYPE.NONE) return undefined;
  // The `!==` flips the verdict if lower is better. Growth gives true, and with `isColorReverse`
  // true !== true is false, so it is red. A decrease gives false !== true, so it is green.
  const isGood = (changeType === VALUE_CHANGE_TYPE.GROWTH) !== isColorReverse;
  return isGood ? VALUE_CHANGE_COLOR.GREEN : VALUE_CHANGE_COLOR.RED;
}
