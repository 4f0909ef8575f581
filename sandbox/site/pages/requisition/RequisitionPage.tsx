import { localize } from '@tovu/i18n';
import { useRef } from 'react';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { useAsync, useEvent } from '../../../../ui/platform/core/react/hooks/commonHooks';
import { FluentForm } from '../../../../ui/platform/fluentForms/form/FluentForm';
import { useFluentForm } from '../../../../ui/platform/fluentForms/saving/useFluentForm';
import { FluentFormBuilder as build } from '../../../../ui/platform/forms/FluentFormBuilder';
import { loadRequisitionForm, sendRequisition } from '../../data/requisitions';
import { LoadFailure } from '../../parts/Loaded';
import { LoadingForm } from '../../parts/LoadingForm';
import { useShownOutcome } from '../../parts/useShownOutcome';
import { addRules, followAnswers } from './requisitionRules';
import './texts';

/** About as many fields as will come. */
const buildWaiting = (...counts: number[]) =>
  build.newForm().setWidgets(
    counts.map((count, index) =>
      build
        .newWidget()
        .setName(`waiting-${index}`)
        .setLabel('\u00a0')
        .setFields(
          Array.from({ length: count }, (_, field) =>
            build.newTextInput().setName(`field-${index}-${field}`).setLabel('\u00a0'),
          ),
        ),
    ),
  );

const waiting = (
  <LoadingForm>
    <FluentForm
      isAllowedOwnScroll={false}
      fluentFormModel={buildWaiting(6, 1, 1).toPlainObject()}
      onChangeFluentFormModel={() => {}}
    />
  </LoadingForm>
);

/** Asks for new colleagues. */
export function RequisitionPage() {
  const form = useFluentForm({ isCheckDirtyState: true });
  const id = useRef(crypto.randomUUID());
  const load = useEvent(async () => {
    form.initFluentFormModel(addRules(await loadRequisitionForm()));
  });
  const { error, isLoading, refresh } = useAsync(load);

  const { layout, showOutcome } = useShownOutcome();
  const send = async () => {
    form.removeAllMessages();
    if (!form.validate()) {
      showOutcome();
      return;
    }
    const sending = sendRequisition(id.current, form.getFormData()).then((answer) => {
      id.current = crypto.randomUUID();
      return answer;
    });
    await form.handleRawRequest(sending, { success: { isResetForm: true } });
    showOutcome();
  };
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
        {isLoading && waiting}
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
