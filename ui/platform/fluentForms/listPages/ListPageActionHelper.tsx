import { localize } from '@tovu/i18n';
import type { ComponentType } from 'react';
import type { BasicReportContext } from '../../components/lookupsReportBased/common/reportContract';
import { ListPageButton, type ListPageButtonProps, type ReportProps } from './ListPageButton';
import {
  type ListPageMessages,
  type ListPageResponse,
  ListPageResponseMapper,
} from './ListPageResponseMapper';
import { type ProcessingDialogOptions, showProcessing } from './showProcessing';
import './texts';

interface OutcomeOptions {
  /** Whether the report loads again before the outcome of its action is shown, `true` by default. */
  isRefreshReport?: boolean;
}

interface ActionRequest {
  request?: PromiseLike<unknown>;
  reportContext?: BasicReportContext;
  processingModal?: ProcessingDialogOptions;
  success?: OutcomeOptions;
  error?: OutcomeOptions;
}

interface Outcome extends OutcomeOptions {
  reportContext?: BasicReportContext;
  response?: unknown;
}

interface Shown {
  reportContext?: BasicReportContext;
  messages?: ListPageMessages;
}

const readMessages = (response: unknown) => (response as ListPageResponse | null)?.messages;

/** Helpers for the actions of a report: they run a request, and show its outcome above the rows. */
export const ListPageActionHelper = {
  showProcessing,

  /** Makes an action for the `buttons` of a report. */
  buildButton: (props: Omit<ListPageButtonProps, 'reportProps'>) =>
    WithReportProps(ListPageButton, props),

  /** Shows the outcome of a request whose response `ListPageResponseMapper` has already converted. */
  handleEndRequest({ request, reportContext, processingModal, success, error }: ActionRequest) {
    const outcome = Promise.resolve(request)
      .then((response) =>
        ListPageActionHelper.handleSuccessEndResponse({ ...success, reportContext, response }),
      )
      .catch((response) =>
        ListPageActionHelper.handleErrorEndResponse({ ...error, reportContext, response }),
      );
    return showProcessing(outcome, processingModal);
  },

  /** Shows the outcome of a request that resolves with the unchanged response of the service. */
  handleRawEndRequest({ request, ...options }: ActionRequest) {
    return ListPageActionHelper.handleEndRequest({
      ...options,
      request: Promise.resolve(request).then(
        ListPageActionHelper.handleMapSuccessEndResponse,
        ListPageActionHelper.handleMapErrorEndResponse,
      ),
    });
  },

  handleSuccessEndResponse({ response, ...outcome }: Outcome) {
    const messages = readMessages(response);
    showAfterReload(outcome, ({ reportContext }) =>
      ListPageActionHelper.showReportMessages({ reportContext, messages }),
    );
  },

  handleErrorEndResponse({ response, ...outcome }: Outcome) {
    const messages = readMessages(response);
    showAfterReload(outcome, ({ reportContext }) =>
      ListPageActionHelper.showReportErrorMessages({ reportContext, messages }),
    );
  },

  handleRawSuccessEndResponse({ response, ...outcome }: Outcome) {
    ListPageActionHelper.handleSuccessEndResponse({
      ...outcome,
      response: ListPageResponseMapper.mapEndResponse(response),
    });
  },

  handleRawErrorEndResponse({ response, ...outcome }: Outcome) {
    ListPageActionHelper.handleErrorEndResponse({
      ...outcome,
      response: ListPageResponseMapper.mapEndResponse(response),
    });
  },

  handleMapSuccessEndResponse: (body: unknown) => ListPageResponseMapper.mapEndResponse(body),

  handleMapErrorEndResponse: (failure: unknown) =>
    Promise.reject<never>(ListPageResponseMapper.mapEndResponse(failure)),

  showReportMessages({ reportContext, messages = {} }: Shown) {
    const { errors, warnings, success } = messages;
    if (errors?.length) reportContext?.showError(errors);
    if (warnings?.length) reportContext?.showWarning(warnings);
    if (success?.length) reportContext?.showSuccess(success);
  },

  /** If the service sends no messages, a general error message is shown. */
  showReportErrorMessages({ reportContext, messages = {} }: Shown) {
    const isExplained = Object.values(messages).some((texts: string[]) => texts.length > 0);
    if (isExplained) ListPageActionHelper.showReportMessages({ reportContext, messages });
    else reportContext?.showError(localize('core.serverErrorMessage'));
  },

  getSelection: (reportContext: BasicReportContext) =>
    reportContext.getRowSelection().getSelectedRowsKeySet(),

  clearSelection(reportContext: BasicReportContext) {
    reportContext.clearSelection();
  },
};

/** Shows the messages after the report has loaded again, even if loading fails. Callers don't wait. */
function showAfterReload(
  { reportContext, isRefreshReport = true }: Omit<Outcome, 'response'>,
  show: (shown: Shown) => void,
) {
  if (!isRefreshReport || !reportContext) {
    show({ reportContext });
    return;
  }
  const showThen = () => show({ reportContext });
  reportContext.refreshReport().then(showThen, (error) => {
    console.error('The list could not be loaded anew.', error);
    showThen();
  });
}

/** Sets fixed props for a component. The props from the report are passed as `reportProps`. */
function WithReportProps<Fixed extends object>(
  Component: ComponentType<Fixed & { reportProps: ReportProps }>,
  fixed: Fixed,
) {
  const Action = (reportProps: ReportProps) => <Component reportProps={reportProps} {...fixed} />;
  Action.displayName = 'WithReportProps';
  return Action;
}
