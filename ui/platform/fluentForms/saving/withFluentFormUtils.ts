/*
 * Connects one form's tree and operations to a class component, which can't call hooks itself. The
 * outer call fixes whether changes are checked; the hook then runs in the wrapper, and its results
 * go on as props. Only with the check does the component get a `close` that may ask first, and a
 * way around the question.
 */
import { wrapper } from '../../core/react/wrapper';
import type { FormNode } from '../../forms/pageModel';
import { useFluentForm } from './useFluentForm';

/** Passes the results of `useFluentForm` as props, for class components. */
export const withFluentFormUtils = ({
  isCheckDirtyState = false,
}: {
  isCheckDirtyState?: boolean;
} = {}) =>
  wrapper('withFluentFormUtils', ({ close }: { close?: () => void }) => {
    // No function for a first tree is passed, so `fluentFormModel` is `undefined` until the
    // component sets a form.
    const form = useFluentForm({ isCheckDirtyState, close });
    return {
      fluentFormModel: form.fluentFormModel,
      dirtyCheckPlugin: form.getDirtyCheckPlugin(),
      onChangeFluentFormModel: form.changeFluentFormModel,
      changeFieldValue: form.changeFieldValue,
      resetFieldValue: form.resetFieldValue,
      onRequest: form.handleRequest,
      onRawRequest: form.handleRawRequest,
      onRawErrorResponse: form.handleRawErrorResponse,
      onErrorResponse: form.handleErrorResponse,
      onRawSuccessResponse: form.handleRawSuccessResponse,
      onSuccessResponse: form.handleSuccessResponse,
      /** Replaces the form, and removes the messages of the previous form. */
      onSetFluentFormModel: (tree: FormNode) => {
        // Must come first, since `initFluentFormModel` carries the present messages over into the
        // new tree.
        form.removeAllMessages();
        form.initFluentFormModel(tree);
      },
      onValidate: form.validate,
      resetDirtyState: form.resetDirtyState,
      showFormErrors: form.showErrors,
      hideFormErrors: form.hideErrors,
      addFormErrors: form.addErrors,
      setFormMessages: form.setMessages,
      addFormMessages: form.addMessages,
      removeFormMessage: form.removeMessage,
      removeAllFormMessages: form.removeAllMessages,
      setFieldValue: form.setFieldValue,
      getFieldValue: form.getFieldValue,
      getFormData: form.getFormData,
      ...(isCheckDirtyState && {
        onCloseSkipDirtyCheck: form.closeSkipDirtyCheck,
        close: form.handleClose,
      }),
    };
  });
