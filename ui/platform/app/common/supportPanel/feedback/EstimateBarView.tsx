/*
 * Renders a horizontal row of seven radio buttons, one for each entry of `HINTS`, for rating
 * agreement with a statement. The number shown is the entry's index plus one, and the wording
 * appears as its title. The bar keeps no state: the caller passes the selected value in and
 * receives the new one through the callback.
 */
import { localize } from '@tovu/i18n';
import { RadioButtonGroup } from '../../../../components/selection/RadioButtonGroup';
import './texts';

/** What the points from 1 on mean. */
const HINTS = [
  'core.feedback.stronglyDisagree',
  'core.feedback.disagree',
  'core.feedback.somewhatDisagree',
  'core.feedback.neutral',
  'core.feedback.somewhatAgree',
  'core.feedback.agree',
  'core.feedback.stronglyAgree',
] as const;

interface EstimateBarProps {
  /**
   * Goes to the radio group as both its name and its label, so rewording the caption also changes
   * the name.
   */
  captionEstimateGroup: string;
  /** From "1" to "7". */
  selectedEstimate?: string;
  /**
   * Receives the score as a string, so choosing the third button yields "3", the form that
   * `selectedEstimate` expects back.
   */
  onEstimateChange: (value: string) => void;
  disabled?: boolean;
}

/** How far somebody agrees with a sentence. */
export const EstimateBarView = ({
  captionEstimateGroup,
  selectedEstimate = '',
  onEstimateChange,
  disabled = false,
}: EstimateBarProps) => (
  <div className="c-estimate-bar-group">
    <RadioButtonGroup
      name={captionEstimateGroup}
      label={captionEstimateGroup}
      value={selectedEstimate}
      onChange={(value) => onEstimateChange(String(value))}
      isDisabled={disabled}
      isRequired
      isHorizontalAlignment
    >
      {HINTS.map((hint, index) => (
        <RadioButtonGroup.RadioButton
          key={hint}
          value={String(index + 1)}
          label={String(index + 1)}
          title={localize(hint)}
          isLabelUnderRadio
        />
      ))}
    </RadioButtonGroup>
    <ul className="c-estimate-bar-group__labels" aria-hidden="true">
      <li>{localize('core.feedback.stronglyDisagree')}</li>
      <li>{localize('core.feedback.stronglyAgree')}</li>
    </ul>
  </div>
);
EstimateBarView.displayName = 'EstimateBarView';
