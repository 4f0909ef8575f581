/*
 * Renders one control of a question card with the form component that suits its `field_type`.
 * Buttons send their choice's value as a command through `onPress`, and the parent decides whether
 * that means navigation or an answer; the other fields pass their answer to `onAnswer`. No answer
 * is kept here: the fields show what `answer` says, so the parent has to pass each change back. A
 * lone checkbox answers with a boolean, a checkbox group with a record keyed by choice values, and
 * the rest with a text.
 */
import { useId } from 'react';
import { SelectableCard } from '../../../../../../components/cards/SelectableCard';
import { SelectableCardGroup } from '../../../../../../components/cards/SelectableCardGroup';
import { TextInput } from '../../../../../../components/formControls/inputs/TextInput';
import { CheckBox } from '../../../../../../components/selection/CheckBox';
import { CheckBoxGroup } from '../../../../../../components/selection/CheckBoxGroup';
import { RadioButton } from '../../../../../../components/selection/RadioButton';
import { RadioButtonGroup } from '../../../../../../components/selection/RadioButtonGroup';
import { SelectUnified } from '../../../../../../components/selection/SelectUnified';
import { CardButton } from '../cards/CardButton';
import { type CardAnswer, pickTicked } from '../cards/cardAnswers';
import type { QuestionCardControl } from './questionCards';

interface QuestionCardFieldProps {
  control: QuestionCardControl;
  /**
   * Shared by the controls of a card, since they answer under one `question_key`. It is undefined
   * as long as there is no answer.
   */
  answer?: CardAnswer;
  /** The beginning of the tracking ids of the field's buttons and inputs. */
  trackingId: string;
  /**
   * Doesn't reach the buttons, which must still turn the pages on cards without a question, where
   * this is true.
   */
  isReadOnly: boolean;
  /** Whether the user's answers are being sent. */
  isAnswering: boolean;
  /** Whether the agent waits for an answer. */
  isAnswerable: boolean;
  onPress(command: string): void;
  onAnswer(answer: CardAnswer): void;
}

const { SINGLE } = SelectableCard.MODES;

/** A field of a question card, or several that are answered together. */
export function QuestionCardField({
  control: { field_type, label, choices, isYesOrNo, placeholder, action_id },
  answer,
  trackingId: prefix,
  isReadOnly,
  isAnswering,
  isAnswerable,
  onPress,
  onAnswer,
}: QuestionCardFieldProps) {
  // Differs for each mounted field, so that two groups on the page don't share a name.
  const groupName = useId();
  // A boolean or a record can't be shown as text, so it counts as empty here.
  const text = typeof answer === 'string' ? answer : '';
  // With the prefix `0-k`, the kind `radio` and the name `Not sure`, this gives
  // `0-k-radio-not-sure`. Only the name is cut to 40 characters, and the field's own label stands
  // in for an undefined name.
  const toTrackingId = (kind: string, name = label) =>
    `${prefix}-${kind}-${name.toLowerCase().replace(/\s+/g, '-').slice(0, 40)}`;

  switch (field_type) {
    case 'button':
      // Only `submit` depends on `isAnswerable`; `prev` and `next` still turn the cards when the
      // agent waits for no answer.
      return choices.map((choice) => (
        <CardButton
          key={choice.value}
          label={choice.label}
          command={choice.value}
          isChosen={text === choice.value}
          isDisabled={choice.value === 'submit' && !isAnswerable}
          isBusy={isAnswering}
          trackingId={toTrackingId('button', choice.label)}
          onPress={onPress}
        />
      ));
    case 'input':
      return (
        <TextInput
          label={label}
          placeholder={placeholder}
          isReadOnly={isReadOnly}
          value={text}
          labelTrackingId={toTrackingId('textinput')}
          onChange={onAnswer}
        />
      );
    case 'select':
      return (
        <SelectUnified
          label={label}
          isReadOnly={isReadOnly}
          allowEmpty
          hideEmpty
          name={action_id}
          value={text}
          options={choices}
          labelTrackingId={toTrackingId('select')}
          onChange={(value) => onAnswer(value)}
        />
      );
    case 'checkbox':
      // Holds only for a single checkbox outside a group. Its answer is `true` or `false` rather
      // than the choice's value, and a missing answer shows as unticked.
      if (isYesOrNo) {
        return (
          <CheckBox
            label={choices[0]?.label}
            checked={answer === true}
            readOnly={isReadOnly}
            trackingId={toTrackingId('checkbox', choices[0]?.label)}
            onChange={(isTicked) => onAnswer(isTicked)}
          />
        );
      }
      // Ticks are keyed by choice value, as in `{ a: true, b: true }`, the same shape that
      // `readGiven` builds from the values the agent has filled in.
      return (
        <CheckBoxGroup
          isHorizontalAlignment={false}
          groupName={groupName}
          groupLabel={label}
          options={choices.map((choice) => ({
            name: choice.value,
            label: choice.label,
            isVisible: true,
            isEnabled: true,
            trackingId: toTrackingId('checkbox', choice.label),
          }))}
          groupValue={typeof answer === 'object' ? answer : {}}
          isReadOnly={isReadOnly}
          onChange={(ticks) => onAnswer(pickTicked(ticks))}
        />
      );
    case 'radio':
      // The choices may come from several fields of the agent's card, since `joinFields` merges
      // radio fields of the same group into one control.
      return (
        <RadioButtonGroup
          label={label}
          isReadOnly={isReadOnly}
          name={groupName}
          value={text}
          onChange={(value) => onAnswer(String(value))}
        >
          {choices.map((choice) => (
            <RadioButton
              key={choice.value}
              {...choice}
              trackingId={toTrackingId('radio', choice.label)}
            />
          ))}
        </RadioButtonGroup>
      );
    case 'selectable_card':
      // Here the choice's value is passed as the card's `name`, and the handler takes the picked
      // value from its second argument.
      return (
        <SelectableCardGroup
          label={label}
          isReadOnly={isReadOnly}
          isLeadingVisualCards
          mode={SINGLE}
          name={groupName}
          value={text}
          onChange={(_event, value) => onAnswer(String(value))}
        >
          {choices.map((choice) => (
            <SelectableCard
              key={choice.value}
              mode={SINGLE}
              name={choice.value}
              label={choice.label}
              trackingId={toTrackingId('selectable-card', choice.label)}
            />
          ))}
        </SelectableCardGroup>
      );
    // Covers `table`, which the parent draws as a summary, and types that aren't known.
    default:
      return null;
  }
}
