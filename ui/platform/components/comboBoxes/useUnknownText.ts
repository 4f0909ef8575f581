import { type ReactNode, useEffect, useRef } from 'react';
import type { FieldErrors } from '../formControls/control/fieldErrors';
import { listErrorTexts } from '../formControls/control/formErrorUtils';
import { getLabelText } from '../formControls/control/getLabelText';
import { ERROR_CODE } from '../LibraryConstants';

/** For forms that can hold text which isn't a choice yet. Elsewhere such text goes when its field is left. */
export interface UnknownTextProps {
  /** Tells of text that names nothing in the list, and when that is over. */
  onInternalErrorsChange?: (errors: FieldErrors, name?: string, text?: string) => void;
  /** With this text the field starts in place of its value. */
  unfinishedText?: string;
}

const ERRORS = [ERROR_CODE.UNKNOWN_OPTION];

/** Marks a field for a text that names nothing, if there is one, and tells its form. */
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
