import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../ui/platform/components/buttons/StyledButton';
import { TextAreaUnified } from '../../../ui/platform/components/formControls/inputs/TextAreaUnified';
import { GlobalPanel } from '../../../ui/platform/components/globalPanel/GlobalPanel';
import { InlineMessages } from '../../../ui/platform/components/messages/InlineMessages';
import { explainFailure } from '../../../ui/platform/core/http/explainFailure';
import { useDirtyState } from '../../../ui/platform/core/unsavedChanges/useDirtyState';
import { sendQuestion } from '../data/questions';
import { FormMessages } from '../parts/FormMessages';
import '../layout/texts';
import './texts';

export const openAskHr = () => GlobalPanel.open(<AskHrPanel />, 'ask-hr');

/** The unsent question to the HR department. It is still there when the user opens the panel again. */
let draft = '';

function AskHrPanel() {
  const [text, setText] = useState(draft);
  const [failures, setFailures] = useState<string[]>([]);
  const [state, setState] = useState<'' | 'sending' | 'sent'>('');
  useDirtyState(text !== '');

  const write = (value: string) => {
    draft = value;
    setText(value);
    setFailures([]);
    setState((old) => (old === 'sent' ? '' : old));
  };
  const send = async () => {
    setState('sending');
    setFailures([]);
    try {
      await sendQuestion(text);
      // Whether the field still begins with the sent question. What was typed after it stays in the field.
      const isWhole = draft.startsWith(text);
      if (isWhole) write(draft.slice(text.length).trimStart());
      setState(isWhole ? 'sent' : '');
    } catch (failure) {
      setFailures(explainFailure(failure));
      setState('');
    }
  };
  return (
    <GlobalPanel
      title={localize('site.askHr')}
      footer={
        // The button is never disabled, since it would lose the focus. The service reports missing values.
        <StyledButton
          primary
          label={localize('site.question.send')}
          aria-busy={state === 'sending'}
          onClick={send}
        />
      }
    >
      <p className="u-second mb-3">{localize('site.question.intro')}</p>
      <TextAreaUnified label={localize('site.question.label')} value={text} onChange={write} />
      <FormMessages failures={failures}>
        {state === 'sent' && (
          <InlineMessages.Success>{localize('site.question.sent')}</InlineMessages.Success>
        )}
      </FormMessages>
    </GlobalPanel>
  );
}
