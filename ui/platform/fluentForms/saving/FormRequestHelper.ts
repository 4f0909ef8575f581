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
  /** In place of what the service says. */
  successMessage?: string;
}

export interface RequestDisplay {
  processingModal?: ProcessingDialogOptions;
  isShowProcessing?: boolean;
}

interface FormRequest extends RequestDisplay {
  request: PromiseLike<unknown>;
  fluentFormModel: FormNode;
  /** What the form goes back to when the request has succeeded. */
  initialFluentFormModel?: FormNode;
  success?: SuccessOptions;
  error?: object;
}

const { ERROR, SUCCESS } = FLUENT_FORM_MESSAGE_TYPE;

const readMessages = (response: unknown) => {
  const messages = (response as MappedFormResponse | null | undefined)?.messages;
  return messages?.length ? messages : undefined;
};

/** Turns the outcome of a form's request into its next tree. */
export const FormRequestHelper = {
  /** For a request whose answer has been mapped by its service. It always brings a tree. */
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

  /** For a request that brings what the service has answered. */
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

  /** Checks all fields, and shows what is wrong. */
  validate({ fluentFormModel }: { fluentFormModel: FormNode }) {
    const form = new FormModel(fluentFormModel).validate();
    const hasErrors = form.hasErrors() || hasUnfinishedInput(form);
    return {
      hasErrors,
      validatedFluentFormModel: form.setIsErrorVisible(hasErrors).toPlainObject(),
    };
  },

  /** A field that isn't present is neither seen nor checked. */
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

  /** Takes lists of ids, whose order doesn't matter. */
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
