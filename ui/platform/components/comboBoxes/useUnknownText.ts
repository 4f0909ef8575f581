import { type ReactNode, useEffect, useRef } from 'react';
import type { FieldErrors } from '../formControls/control/fieldErrors';
import { listErrorTexts } from '../formControls/control/formErrorUtils';
import { getLabelText } from '../formControls/control/getLabelText';
import { ERROR_CODE } from '../LibraryConstants';

/**
 * Props for forms that can contain text that matches no option yet. Elsewhere, such text is cleared when the
 * user leaves its field.
 */
export interface UnknownTextProps {
  /** Called when the field starts or stops containing text that matches no option. */
  onInternalErrorsChange?: (errors: FieldErrors, name?: string, text?: string) => void;
  /** Initial text that matches no option. The field shows it instead of its value. */
  unfinishedText?: string;
}

const ERRORS = [ERROR_CODE.UNKNOWN_OPTION];

/** Shows an error while a field's text matches no option, and notifies the form. */
export function useUnknownText(
  text: string | undefined,
  props: UnknownTextProps & { name?: string; label?: ReactNode; ariaLabel?: string },
) {
  const reported = useRef<string>(undefined);
  useEffect(() => {
    if (reported.current === text) return;
    reported.current = text;
    props.onInternalErrorsChange?.(text === undefined ? null : ERRORS, props.name, text);
  });
  if (text === undefined) return undefined;
  const errors = listErrorTexts(ERRORS, getLabelText(props.label) || props.ariaLabel);
  return { error: true, errors, isErrorIconShown: errors.length > 0 };
}
