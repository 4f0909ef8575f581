import { Accordion } from '../../../components/display/Accordion';
import { ErrorBoundary } from '../../../components/messages/ErrorBoundary';
import { LoadingInPopup } from '../../../components/popups/LoadingInPopup';
import { explainFailure } from '../../../core/http/explainFailure';
import { useAsync } from '../../../core/react/hooks/useAsync';
import { loadPart } from '../../../runtime/loaders/loadPart';
import { useKeptQuestion } from './keptQuestions';
import type { QuestionFormProps } from './QuestionForm';

/** The inputs are loaded when the first question is opened. */
const loadForm = () => loadPart(import('./QuestionForm'));

interface QuestionContainerProps extends Omit<QuestionFormProps, 'choices' | 'onChange'> {
  reportKey: string;
  title: string;
}

/** A question that opens to what it asks for. */
export function QuestionContainer({ reportKey, title, ...question }: QuestionContainerProps) {
  const { isExpanded, toggle, choices, changeChoices } = useKeptQuestion(reportKey, question.name);
  return (
    <Accordion.Item
      title={title}
      isAddSeparators
      height={0}
      isExpanded={isExpanded}
      onToggle={toggle}
    >
      {/* One that can't be drawn leaves the others. */}
      <ErrorBoundary>
        <LoadedForm {...question} choices={choices} onChange={changeChoices} />
      </ErrorBoundary>
    </Accordion.Item>
  );
}

function LoadedForm(props: QuestionFormProps) {
  const { data, error, isLoading, refresh } = useAsync(loadForm);
  if (data) return <data.QuestionForm {...props} />;
  return (
    <LoadingInPopup
      reasons={isLoading ? undefined : explainFailure(error)}
      onTryAgain={() => refresh().catch(() => {})}
    />
  );
}
