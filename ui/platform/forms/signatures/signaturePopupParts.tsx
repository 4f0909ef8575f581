import { localize } from '@tovu/i18n';
import { HtmlContent } from '../../components/display/HtmlContent';
import { InlineMessages } from '../../components/messages/InlineMessages';
import { CheckBox } from '../../components/selection/CheckBox';
import './texts';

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

/** An error in what the user has entered in a signature popup. */
export interface SignatureError {
  /** Identifies the error within the popup. */
  key?: string;
  template: string;
  parameters?: readonly { value?: string | number; name?: string; isFieldLabel?: boolean }[];
}

const CHECKBOX_ERROR_KEY = 'checkboxError';

/** Adds the error for a user who signs without selecting the checkbox. */
export const addCheckboxError = (errors: readonly SignatureError[]) =>
  errors.some(({ key }) => key === CHECKBOX_ERROR_KEY)
    ? errors
    : [...errors, { key: CHECKBOX_ERROR_KEY, template: localize('forms.i9.checkboxError') }];

export const removeCheckboxError = (errors: readonly SignatureError[]) =>
  errors.filter(({ key }) => key !== CHECKBOX_ERROR_KEY);

interface AcknowledgmentCheckboxProps {
  /** What the user has to agree to before signing. Without this text, no checkbox is rendered. */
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
  /** Instructions for signing, or what the user acknowledges by signing, as HTML. */
  infoMessage?: string;
}

/** The errors and the message at the top of a signature popup. */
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
