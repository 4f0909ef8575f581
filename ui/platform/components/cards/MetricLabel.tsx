/*
 * Shows a number with an optional label above or below it and an optional unit. `MetricLabel`
 * first turns the short string forms of `label` and `unit` into their object forms, so the rest of
 * the code reads only one shape. The label is built once as `labelBlock` and then placed before or
 * after the number. The label's position also decides about the unit, which appears only while the
 * label isn't below.
 */
import type { ReactNode } from 'react';
import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { ContextInfoWithTooltip } from '../popovers/tooltips/ContextInfoWithTooltip';
import './MetricLabel.css';

/**
 * The element gets what `getModifiers` returns for the `modifiers` prop, not the prop itself.
 */
const validator = new ModifiersValidator({
  'm-text-align-center': true,
  'm-text-align-right': true,
  'm-large-value': true,
  'm-medium-value': true,
  'm-extra-small-value': true,
});

interface LabelDetails {
  value?: string;
  isIconVisible?: boolean;
  /**
   * Only 'bottom' is tested for, so 'top' gives the same result as no position.
   */
  position?: 'top' | 'bottom';
}

interface UnitDetails {
  value?: string;
  /**
   * Only 'right' adds a class. 'bottom' looks the same as no position.
   */
  position?: 'bottom' | 'right';
}

interface MetricLabelProps {
  value?: ReactNode;
  label?: string | LabelDetails;
  /** The icon with a tooltip beside the label. Shown only if the label has `isIconVisible`. */
  icon?: { iconTooltipTitle?: string; iconTooltipText?: string; iconType?: string };
  /** The unit of the number. Not shown if the label is below the number. */
  unit?: string | UnitDetails;
  modifiers?: ModifiersValue;
}

/** A number with its label. */
export function MetricLabel({ value = '', label, icon = {}, unit, modifiers }: MetricLabelProps) {
  // A plain string, or no label at all, becomes `{ value: label }`: "Absences" turns into `{
  // value: 'Absences' }`, without an icon and above the number.
  const labelDetails: LabelDetails = typeof label === 'object' ? label : { value: label };
  const unitDetails: UnitDetails = typeof unit === 'object' ? unit : { value: unit };
  const isBelow = labelDetails.position === 'bottom';
  const text = labelDetails.value;
  const caption = text && <span className="c-metric-label-tooltip">{text}</span>;
  // Without a text there is no block at all, so an icon is never shown alone, even if
  // `isIconVisible` is set.
  const labelBlock = text && (
    <div className="c-metric-label__label">
      {labelDetails.isIconVisible ? (
        <ContextInfoWithTooltip
          styleModifications={{ isCenterAlignItems: true }}
          iconType={icon.iconType || undefined}
          textTitle={icon.iconTooltipTitle}
          text={icon.iconTooltipText}
        >
          {caption}
        </ContextInfoWithTooltip>
      ) : (
        caption
      )}
    </div>
  );
  // `isBelow` is tested in each place that depends on it: the two spots for the label exclude each
  // other, and both the unit and its class are left out when the label is below.
  return (
    <div
      className={joinClassNames(validator.getModifiers(modifiers), 'c-metric-label', {
        'm-unit-right': !isBelow && unitDetails.position === 'right',
      })}
    >
      {!isBelow && labelBlock}
      <div className="c-metric-label__label-unit">
        <span className="c-metric-label__number">{value}</span>
        {!isBelow && unitDetails.value && (
          <span className="c-metric-label__unit">{unitDetails.value}</span>
        )}
      </div>
      {isBelow && labelBlock}
    </div>
  );
}
