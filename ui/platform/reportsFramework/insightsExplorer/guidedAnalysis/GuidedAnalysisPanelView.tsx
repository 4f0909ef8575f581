import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { Accordion } from '../../../components/display/Accordion';
import { GlobalPanel } from '../../../components/globalPanel/GlobalPanel';
import { ExternalLink } from '../../../components/links/ExternalLink';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { LoadingInPopup } from '../../../components/popups/LoadingInPopup';
import { getSiteSettings } from '../../../core/shell/siteSettings';
import type { GuidedAnalysisTemplates } from '../../../orvantis/contract/explorerRecords';
import type { PromptRecord } from '../../../orvantis/contract/promptRecords';
import { SentimentPanelHeader } from '../../../orvantis/globalPanelHeader/SentimentPanelHeader';
import { QuestionContainer } from './QuestionContainer';
import type { QuestionFormProps } from './QuestionForm';
import './texts';
import './guidedAnalysis.css';

interface GuidedAnalysisPanelViewProps
  extends Pick<QuestionFormProps, 'errorKeys' | 'onSubmitQuestion'> {
  reportKey: string;
  /** The questions that guided analysis offers for the report. Missing until they have loaded. */
  templates?: GuidedAnalysisTemplates;
  /** The reasons why the questions of guided analysis couldn't be loaded. */
  reasons?: readonly string[];
  /** Errors in the user's input for a guided analysis question, or of the request that answers it. */
  errors: readonly string[];
  /** The question that guided analysis is answering at the moment, by creating a view of the report. */
  busyQuestion?: string;
  onTryAgain: () => unknown;
}

const NO_PROMPTS: readonly PromptRecord[] = [];

/** The panel of guided analysis: the questions about a report that the service can answer. */
export function GuidedAnalysisPanelView({
  reportKey,
  templates,
  reasons,
  errors,
  busyQuestion,
  onTryAgain,
  ...question
}: GuidedAnalysisPanelViewProps) {
  const title = localize('reports.guidedAnalysis.featureName');
  return (
    <GlobalPanel
      modifier={GlobalPanel.MODIFIERS.PALLO}
      className="c-guided-analysis"
      ariaTitle={title}
      title={<SentimentPanelHeader title={title} />}
      footer={templates?.isShowMessage && <FeatureMessage />}
    >
      {errors.length > 0 && (
        <InlineMessages className="c-guided-analysis__errors" hasRoundedCorners>
          {errors.map((error, index) => (
            <InlineMessages.Error key={index}>{error}</InlineMessages.Error>
          ))}
        </InlineMessages>
      )}
      <h3 className="c-guided-analysis__title">
        {localize('reports.guidedAnalysis.guidedAnalysisContentTitle')}
      </h3>
      {templates ? (
        <Accordion>
          {templates.templates?.map(({ name, title: text, input_parameters: prompts }) => (
            <QuestionContainer
              key={`${reportKey} ${name}`}
              {...question}
              reportKey={reportKey}
              name={name}
              title={text}
              prompts={prompts ?? NO_PROMPTS}
              isViewBeingCreated={busyQuestion !== undefined}
              isBusy={busyQuestion === name}
            />
          ))}
        </Accordion>
      ) : (
        <LoadingInPopup reasons={reasons} onTryAgain={onTryAgain} />
      )}
    </GlobalPanel>
  );
}

function FeatureMessage() {
  const { guidedAnalysisHelp } = getSiteSettings();
  const key = User.isOrvantisRebrandingEnabled ? 'quilletInfoMessage' : 'guidedAnalysisInfoMessage';
  return (
    <p className="c-guided-analysis__message">
      {localize(`reports.guidedAnalysis.${key}`)}{' '}
      {guidedAnalysisHelp && (
        <ExternalLink
          link={guidedAnalysisHelp}
          label={localize('reports.guidedAnalysis.guidedAnalysisInfoMessageLink')}
        />
      )}
    </p>
  );
}
