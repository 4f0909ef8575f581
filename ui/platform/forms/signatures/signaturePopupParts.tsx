import { localize } from '@tovu/i18n';
import { HtmlContent } from '../../components/display/HtmlContent';
import { InlineMessages } from '../../components/messages/InlineMessages';
import { CheckBox } from '../../components/selection/CheckBox';
import './texts';

/** What a popup says where its host has no words of its own. */
export const SIGNATURE_POPUP_DEFAULTS = {
  get confirmBtnLabel() {
    return localize('core.iAgree');
  },
  get cancelBtnLabel() {
    return localize('actions.cancel');
  },
  get acknowledgmentText() {
    return localize('core.acknowledgeText');
  },
};

/** What a signature popup has to say against what was entered. */
export interface SignatureError {
  /** Tells the errors of a popup apart. */
  key?: string;
  template: string;
  parameters?: readonly { value?: string | number; name?: string; isFieldLabel?: boolean }[];
}

const CHECKBOX_ERROR_KEY = 'checkboxError';

/** For who signs without having ticked the box. */
export const addCheckboxError = (errors: readonly SignatureError[]) =>
  errors.some(({ key }) => key === CHECKBOX_ERROR_KEY)
    ? errors
    : [...errors, { key: CHECKBOX_ERROR_KEY, template: localize('forms.i9.checkboxError') }];

export const removeCheckboxError = (errors: readonly SignatureError[]) =>
  errors.filter(({ key }) => key !== CHECKBOX_ERROR_KEY);

interface AcknowledgmentCheckboxProps {
  /** Without it there is no box. */
  checkboxMessage?: string;
  isChecked: boolean;
  onCheckbox: (isChecked: boolean) => void;
}

export function AcknowledgmentCheckbox({
  checkboxMessage,
  isChecked,
  onCheckbox,
}: AcknowledgmentCheckboxProps) {
  if (!checkboxMessage) return null;
  return (
    <CheckBox
      label={checkboxMessage}
      required
      checked={isChecked}
      onChange={(checked) => onCheckbox(checked)}
      trackingId="de0ad448-12e5-43c2-89b6-c76eb8764a09"
    />
  );
}

interface PopupMessageBlockProps {
  isDisplayErrors: boolean;
  errors: readonly SignatureError[];
  /** Markup. */
  infoMessage?: string;
}

/** What is wrong, and what to do. */
export const PopupMessageBlock = ({
  isDisplayErrors,
  errors,
  infoMessage,
}: PopupMessageBlockProps) => (
  <InlineMessages isIncludeMargin>
    {isDisplayErrors && (
      <InlineMessages.Validation
        errors={errors.map((error) => ({ errorCode: '', parameters: [], ...error }))}
      />
    )}
    {infoMessage && (
      <InlineMessages.Info>
        <HtmlContent containerTag="span" content={infoMessage} />
      </InlineMessages.Info>
    )}
  </InlineMessages>
);
