import { useId } from 'react';
import { TextAreaUnified } from '../../../../components/formControls/inputs/TextAreaUnified';
import { LayoutColumns } from '../../../../components/layout/LayoutColumns';
import { SimpleGroup } from '../../../../components/layout/SimpleGroup';
import { EstimateBarView } from './EstimateBarView';
import type { FeedbackDraft } from './ProductFeedbackService';
import './FeedbackQuestions.css';

const COMMENT_LENGTH = 4096;

interface QuestionsProps {
  capabilities: string;
  easeOfUse: string;
  comment: string;
  answers: FeedbackDraft;
  onChange: (changes: FeedbackDraft) => void;
  isDisabled?: boolean;
}

/** What is asked about a page, and about a part of the product. */
export function FeedbackQuestions({ answers, onChange, isDisabled, ...texts }: QuestionsProps) {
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
