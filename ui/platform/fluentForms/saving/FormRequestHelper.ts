import { localize } from '@tovu/i18n';
import { containsExactlyInAnyOrder } from '../../core/collections/listUtils';
import { capitalize } from '../../core/text/stringUtils';
import { FormModel } from '../../forms/FormModel';
import { FLUENT_FORM_MESSAGE_TYPE, type FormMessage, type FormNode } from '../../forms/pageModel';
import { listUnfinishedInput } from '../../forms/unfinishedInput';
import { type ProcessingDialogOptions, showProcessing } from '../listPages/showProcessing';
import { FormResponseMapper, type MappedFormResponse } from './FormResponseMapper';
import './texts';

interface Outcome {
  response?: unknown;
  fluentFormModel: FormNode;
}

interface SuccessOptions {
  /** Shown in place of the service's success message. */
  successMessage?: string;
}

export interface RequestDisplay {
  processingModal?: ProcessingDialogOptions;
  isShowProcessing?: boolean;
}

interface FormRequest extends RequestDisplay {
  request: PromiseLike<unknown>;
  fluentFormModel: FormNode;
  /** The state that the form takes if `request` succeeds, by default its present state. */
  initialFluentFormModel?: FormNode;
  success?: SuccessOptions;
  error?: object;
}

const { ERROR, SUCCESS } = FLUENT_FORM_MESSAGE_TYPE;

const readMessages = (response: unknown) => {
  const messages = (response as MappedFormResponse | null | undefined)?.messages;
  return messages?.length ? messages : undefined;
};

/** Turns the outcome of a request into the form's next state. */
export const FormRequestHelper = {
  /** Resolves with the form's next state. `FormResponseMapper` must have converted the response before. */
  handleRequest({
    request,
    fluentFormModel,
    initialFluentFormModel = fluentFormModel,
    success,
    error,
    ...display
  }: FormRequest): Promise<FormNode> {
    const outcome = Promise.resolve(request)
      .then((response) =>
        FormRequestHelper.handleSuccessResponse({
          ...success,
          fluentFormModel: initialFluentFormModel,
          response,
        }),
      )
      .catch((response) =>
        FormRequestHelper.handleErrorResponse({ ...error, fluentFormModel, response }),
      );
    return showWhileRunning(outcome, display);
  },

  /** Like `handleRequest`, but for a request that resolves with the service's unchanged response. */
  handleRawRequest: ({ request, ...options }: FormRequest) =>
    FormRequestHelper.handleRequest({ ...options, request: mapRawRequest(request) }),

  handleSuccessResponse({ response, fluentFormModel, successMessage }: Outcome & SuccessOptions) {
    const ownMessage = successMessage && [{ type: SUCCESS, message: successMessage }];
    return setMessages(
      fluentFormModel,
      ownMessage ||
        (readMessages(response) ?? [
          { type: SUCCESS, message: capitalize(localize('core.success')) },
        ]),
    ).toPlainObject();
  },

  handleErrorResponse({ response, fluentFormModel }: Outcome) {
    const message = localize('core.serverErrorMessage');
    return setMessages(
      fluentFormModel,
      readMessages(response) ?? [{ type: ERROR, message, isServerError: true }],
    )
      .setIsErrorVisible(true)
      .toPlainObject();
  },

  handleSuccessRawResponse: ({ response, ...options }: Outcome & SuccessOptions) =>
    FormRequestHelper.handleSuccessResponse({
      ...options,
      response: FormResponseMapper.mapResponse(response),
    }),

  handleRawErrorResponse: ({ response, fluentFormModel }: Outcome) =>
    FormRequestHelper.handleErrorResponse({
      fluentFormModel,
      response: FormResponseMapper.mapResponse(response),
    }),

  handleMapErrorResponse: (failure: unknown) =>
    Promise.reject<never>(FormResponseMapper.mapResponse(failure)),

  /** Validates all fields, and returns the form with their errors, which the caller has to store. */
  validate({ fluentFormModel }: { fluentFormModel: FormNode }) {
    const form = new FormModel(fluentFormModel).validate();
    const hasErrors = form.hasErrors() || hasUnfinishedInput(form);
    return {
      hasErrors,
      validatedFluentFormModel: form.setIsErrorVisible(hasErrors).toPlainObject(),
    };
  },

  /** Shows or hides a field, and returns the changed form. A hidden field has no errors. */
  setFieldIsPresent({
    form,
    fieldName,
    isPresent,
  }: {
    form: FormModel;
    fieldName: string;
    isPresent: boolean;
  }) {
    const field = form.getField(fieldName);
    if (!field) return form.toPlainObject();
    field.setIsVisible(isPresent).setIsValidateInvisible(isPresent);
    if (isPresent) field.validate({ allValues: form.toValues() });
    else field.clearErrors(true);
    return form.setField(field).toPlainObject();
  },

  isSingleSelectLookupDirty: (a?: { id?: unknown } | null, b?: { id?: unknown } | null) =>
    a?.id !== b?.id,

  /** Whether the ids that are selected in a lookup field have changed, whatever their order. */
  isMultiSelectLookupDirty: (a?: readonly unknown[] | null, b?: readonly unknown[] | null) =>
    !containsExactlyInAnyOrder(a, b),
};

export const mapRawRequest = (request: PromiseLike<unknown>) =>
  Promise.resolve(request).then(
    FormResponseMapper.mapResponse,
    FormRequestHelper.handleMapErrorResponse,
  );

export const showWhileRunning = <Result>(
  outcome: Promise<Result>,
  { isShowProcessing = true, processingModal }: RequestDisplay,
) => (isShowProcessing ? showProcessing(outcome, processingModal) : outcome);

const setMessages = (tree: FormNode, messages: readonly FormMessage[]) =>
  new FormModel(tree).clearMessages().addMessages(messages);

export const hasUnfinishedInput = (form: FormModel) => listUnfinishedInput(form).length > 0;
