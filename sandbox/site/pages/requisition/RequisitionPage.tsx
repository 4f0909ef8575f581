/*
 * Loads the requisition form, lets the user fill it in and sends the answers. The loaded tree
 * passes through addRules before it becomes the form's model, and each later edit passes through
 * followAnswers, so conditional fields keep up with the values. Sending validates first, and both
 * a rejected form and a finished request end in showOutcome.
 */
import { localize } from '@tovu/i18n';
import { useRef } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { useAsync, useEvent } from '../../../../ui/platform/core/react/hooks/commonHooks';
import { FluentForm } from '../../../../ui/platform/fluentForms/form/FluentForm';
import { useFluentForm } from '../../../../ui/platform/fluentForms/saving/useFluentForm';
import { loadRequisitionForm, sendRequisition } from '../../data/requisitions';
import { LoadFailure } from '../../parts/Loaded';
import { useShownOutcome } from '../../parts/useShownOutcome';
import { Waiting } from '../../parts/Waiting';
import { WaitingSections } from '../../parts/WaitingSections';
import { addRules, followAnswers } from './requisitionRules';
import './texts';

/** A form with which managers request new employees. */
export function RequisitionPage() {
  const form = useFluentForm({ isCheckDirtyState: true });
  // Identifies the requisition being written. React keeps only the value from the first render, so
  // the id is stable until a send succeeds.
  const id = useRef(crypto.randomUUID());
  const load = useEvent(async () => {
    form.initFluentFormModel(addRules(await loadRequisitionForm()));
  });
  const { error, isLoading, refresh } = useAsync(load);

  const { layout, showOutcome } = useShownOutcome();
  // Messages of an earlier attempt are removed first, so the ones shown afterwards belong to this
  // attempt. An invalid form stops here without a request.
  const send = async () => {
    form.removeAllMessages();
    if (!form.validate()) {
      showOutcome();
      return;
    }
    // The id is replaced only after the service has answered. If the request fails, the next
    // attempt goes out under the same id; after a success, the next requisition gets its own.
    const sending = sendRequisition(id.current, form.getFormData()).then((answer) => {
      id.current = crypto.randomUUID();
      return answer;
    });
    await form.handleRawRequest(sending, { success: { isResetForm: true } });
    showOutcome();
  };
  // The same array fills the header and the footer, so both buttons share one state. They stay
  // disabled until the form's model exists.
  const buttons = [
    <StyledButton
      key="send"
      primary
      label={localize('site.requisition.send')}
      disabled={!form.fluentFormModel}
      onClick={send}
    />,
  ];
  return (
    <PageLayout>
      <PageLayout.Header title={localize('site.requisition.title')}>
        <PageLayout.Header.HeaderActions buttons={buttons} />
      </PageLayout.Header>
      <PageLayout.Content>
        {error !== undefined && !isLoading && <LoadFailure error={error} onRetry={refresh} />}
        {isLoading && (
          <Waiting>
            <WaitingSections counts={[6, 1, 1]} columns={3} />
          </Waiting>
        )}
        {form.fluentFormModel && (
          <FluentForm
            anchorLinksLayoutRef={layout}
            isAllowedOwnScroll={false}
            fluentFormModel={form.fluentFormModel}
            onChangeFluentFormModel={(tree, { modifiedFields }) =>
              form.changeFluentFormModel(followAnswers(tree, modifiedFields))
            }
          />
        )}
      </PageLayout.Content>
      <PageLayout.Footer>
        <PageLayout.Footer.FooterActions buttons={buttons} />
      </PageLayout.Footer>
    </PageLayout>
  );
}
