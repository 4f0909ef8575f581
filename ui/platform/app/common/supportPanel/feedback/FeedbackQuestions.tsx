/*
 * Asks two agreement questions and offers a comment field, with wording supplied by the caller so
 * that pages and surveys can share it. All three inputs are controlled: they show what is in
 * `answers` and report each edit as a partial draft. The rating bar is defined below the component
 * that uses it, which works because it is looked up when the component renders, not while the
 * module loads.
 */
import { localize } from '@tovu/i18n';
import { useId } from 'react';
import { TextAreaUnified } from '../../../../components/formControls/inputs/TextAreaUnified';
import { LayoutColumns } from '../../../../components/layout/LayoutColumns';
import { SimpleGroup } from '../../../../components/layout/SimpleGroup';
import { RadioButtonGroup } from '../../../../components/selection/RadioButtonGroup';
import type { FeedbackDraft } from './ProductFeedbackService';
import './FeedbackQuestions.css';
import './texts';

/**
 * The limit that the text area gets for the comment, in characters.
 */
const COMMENT_LENGTH = 4096;

interface QuestionsProps {
  /**
   * The first statement to rate. It is the caption of its rating bar and thereby also the name of
   * the radio group, so it should differ from `easeOfUse`.
   */
  capabilities: string;
  easeOfUse: string;
  /**
   * The prompt above the text area, not the text that the user enters; that is in
   * `answers.comment`.
   */
  comment: string;
  answers: FeedbackDraft;
  /**
   * Gets one field per call. If the draft is `{ capabilities: '5' }` and the user picks 6 for the
   * second statement, the call carries `{ easeOfUse: '6' }`, and a caller that replaced the draft
   * instead of merging would lose the 5.
   */
  onChange: (changes: FeedbackDraft) => void;
  isDisabled?: boolean;
}

/** The questions about a page or about a part of the product. */
export function FeedbackQuestions({ answers, onChange, isDisabled, ...texts }: QuestionsProps) {
  // Links the prompt to the text area as its label. A generated id stays unique even if two sets
  // of questions are on the page at once.
  const commentId = useId();
  return (
    <>
      <SimpleGroup>
        <EstimateBarView
          captionEstimateGroup={texts.capabilities}
          selectedEstimate={answers.capabilities}
          onEstimateChange={(capabilities) => onChange({ capabilities })}
          disabled={isDisabled}
        />
      </SimpleGroup>
      <SimpleGroup>
        <EstimateBarView
          captionEstimateGroup={texts.easeOfUse}
          selectedEstimate={answers.easeOfUse}
          onEstimateChange={(easeOfUse) => onChange({ easeOfUse })}
          disabled={isDisabled}
        />
      </SimpleGroup>
      <SimpleGroup>
        <p id={commentId} className="c-feedback-comment">
          {texts.comment}
        </p>
        <LayoutColumns layout={1} isForm>
          <TextAreaUnified
            labelledBy={commentId}
            value={answers.comment}
            onChange={(comment) => onChange({ comment })}
            maxlength={COMMENT_LENGTH}
            disabled={isDisabled}
          />
        </LayoutColumns>
      </SimpleGroup>
    </>
  );
}

/** The labels for how much the user agrees with a statement, from 1 to 7. */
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
   * Names the radio group and labels it for assistive technology. The two words under the bar are
   * hidden from it, since each button's title already carries its meaning.
   */
  captionEstimateGroup: string;
  /** How much the user agrees, from "1" (strongly disagree) to "7" (strongly agree). */
  selectedEstimate?: string;
  /**
   * Gets the button's number as a string. The conversion in the bar makes sure of that whatever
   * type the radio group reports.
   */
  onEstimateChange: (value: string) => void;
  disabled?: boolean;
}

/** Asks how much the user agrees with a statement. */
const EstimateBarView = ({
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
