/*
 * Lets the user edit a history of dated values in a popup and checks the dates on closing. Edits
 * reach the field at once through onChange, and the changed rows come back as props, from which
 * the errors are found again. The errors stay hidden until a close is tried through
 * componentClose. Importing the texts module adds the title and the button label used here.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { EffectiveDatedGroupConfigField } from '../../../components/datedRows/EffectiveDatedGroupConfigField';
import type { EffectiveDatedRenderConfig } from '../../../components/datedRows/EffectiveDatedRenderConfig';
import { buildFormErrors } from '../../../components/formControls/control/formErrorUtils';
import { ERROR_CODE } from '../../../components/LibraryConstants';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import { findDateErrors, type TTOCRow } from './ttocHistory';
import './texts';

interface TTOCPopupProps {
  name?: string;
  label: string;
  rows: readonly TTOCRow[];
  renderConfig: EffectiveDatedRenderConfig;
  isRequired: boolean;
  /**
   * Gets the complete new list of rows, not just the changed one. There is no separate step to
   * save or cancel.
   */
  onChange: (rows: readonly TTOCRow[]) => void;
  /** Whether the popup has to close even with errors, since its field is unmounted. */
  isLeft: () => boolean;
  /** Passed by the popup that contains this component. */
  close?: () => void;
  /**
   * The handle through which the container asks whether the popup may close; false refuses.
   */
  ref?: Ref<{ componentClose(): boolean }>;
}

/** A value's history with effective dates. Closing is refused while a date is missing or repeated. */
export function TTOCPopup({
  name,
  label,
  rows,
  renderConfig,
  isRequired,
  onChange,
  isLeft,
  close,
  ref,
}: TTOCPopupProps) {
  // Computed on each render, so correcting a date removes its error without another attempt to
  // close.
  const errors = findDateErrors(rows);
  const [isErrorVisible, setIsErrorVisible] = useState(false);
  // Without a dependency list the handle is renewed after each render. With an empty list,
  // componentClose would keep judging the errors of the first render.
  useImperativeHandle(ref, () => ({
    componentClose() {
      // A refused attempt makes the errors visible; an attempt without errors hides them again, so
      // later mistakes stay hidden until the next attempt.
      setIsErrorVisible(errors.length > 0);
      // An unmounted field can't be corrected any more, so isLeft overrides the errors.
      return errors.length === 0 || isLeft();
    },
  }));
  const requestClose = () => close?.();
  return (
    <PopupWrapper onClose={requestClose}>
      <PopupWrapper.Header title={localize('core.ttocLookupTitle')} />
      <PopupWrapper.Body>
        {isErrorVisible && errors.length > 0 && <DisplayDateErrors label={label} errors={errors} />}
        <EffectiveDatedGroupConfigField
          name={name}
          renderConfig={renderConfig}
          value={rows}
          errors={errors}
          isErrorVisible={isErrorVisible}
          isRequired={isRequired}
          initialValues={{ id: null }}
          onChange={(changed) => onChange(changed as readonly TTOCRow[])}
        />
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton
          label={localize('actions.close')}
          trackingId="ttoc-lookup-close-btn"
          onClick={requestClose}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

/** Shows each type of error once, however many dates have it. */
function DisplayDateErrors({
  label,
  errors,
}: {
  label: string;
  errors: ReturnType<typeof findDateErrors>;
}) {
  // Filtering a fixed list gives each code at most once and in a fixed order: two missing dates
  // and one repeated date yield REQUIRED, then the duplication code.
  const codes = [ERROR_CODE.REQUIRED, ERROR_CODE.EFFECTIVE_DATED_GROUP_DUPLICATION].filter((code) =>
    errors.some(({ errorCode }) => errorCode === code),
  );
  return (
    <InlineMessages isIncludeMargin>
      <InlineMessages.Validation errors={buildFormErrors(codes, undefined, label, 0)} />
    </InlineMessages>
  );
}
