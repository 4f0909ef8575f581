/*
 * Lays out the feedback panel: an introduction with the page's name, the questions, and a footer
 * to cancel or submit. It holds no state of its own. Answers come in as a draft, changes go out
 * through `onChange`, and the parent decides what submitting and closing do.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { GlobalPanel } from '../../../../components/globalPanel/GlobalPanel';
import { SimpleGroup } from '../../../../components/layout/SimpleGroup';
import { FeedbackQuestions } from './FeedbackQuestions';
import type { FeedbackDraft } from './ProductFeedbackService';
import './FeedbackPanelView.css';
import './texts';

interface PanelProps {
  pageName?: string;
  /**
   * Both scores must be present before the user can submit, while the comment is optional. A draft
   * with just `capabilities: '5'` keeps the button disabled.
   */
  answers: FeedbackDraft;
  /**
   * Locks the questions and marks the submit button as busy, so the answers can't change while
   * they are on their way.
   */
  isLoading?: boolean;
  /**
   * Receives just the fields that changed, which the parent has to merge into `answers`.
   */
  onChange: (changes: FeedbackDraft) => void;
  onSubmit: () => void;
  /**
   * Serves the cancel button and the panel's own way of closing alike, so both have the same
   * effect.
   */
  onClose: () => void;
}

export function FeedbackPanelView({
  pageName,
  answers,
  isLoading = false,
  onChange,
  onSubmit,
  onClose,
}: PanelProps) {
  // Used for the visible heading and for the accessible name, which keeps the two in step.
  const title = localize('core.feedback.feedbackTitle');
  return (
    <GlobalPanel
      title={title}
      ariaTitle={title}
      modifier={GlobalPanel.MODIFIERS.PRODUCT_FEEDBACK}
      onClose={onClose}
      footer={
        <>
          <StyledButton label={localize('actions.cancel')} onClick={onClose} />
          <StyledButton
            label={localize('core.SUBMIT')}
            primary
            disabled={!answers.capabilities || !answers.easeOfUse}
            aria-busy={isLoading}
            onClick={onSubmit}
          />
        </>
      }
    >
      <div className="c-feedback-panel">
        <SimpleGroup>
          <p>{localize('core.feedback.subHeader')}</p>
          <h3 className="c-feedback-panel__page">{pageName}</h3>
          <p>{localize('core.feedback.headerDescription')}</p>
        </SimpleGroup>
        <FeedbackQuestions
          capabilities={localize('core.feedback.pageCapabilities')}
          easeOfUse={localize('core.feedback.easyToUse')}
          comment={localize('core.feedback.commentDescription')}
          answers={answers}
          onChange={onChange}
          isDisabled={isLoading}
        />
      </div>
    </GlobalPanel>
  );
}
FeedbackPanelView.displayName = 'FeedbackPanelView';
