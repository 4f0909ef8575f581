import type { ReactNode } from 'react';

type Messages = readonly ReactNode[] | null;

/** What is wrong with a field: told by its icon, and by lines below it. */
export interface ErrorsConfig {
  errorsComponent?: { isVisible?: boolean; errors?: Messages };
  errorsInline?: { isVisible?: boolean; errors?: Messages };
}

export interface WarningsConfig {
  warningComponent?: { isVisible?: boolean; warnings?: Messages };
  warningsInline?: { isVisible?: boolean; warnings?: Messages };
}

/** What an input is told of its errors and warnings. */
export interface StatusProps {
  /** Marks the field as wrong. */
  error?: unknown;
  /** What is wrong: told by the field's icon, or below the field with `isErrorIconShown`. */
  errors?: Messages;
  isErrorIconShown?: boolean;
  hasWarning?: boolean;
  warnings?: Messages;
  isWarningIconShown?: boolean;
}

const NONE: readonly ReactNode[] = [];

/** The usual reading of an input's own props. With the class "m-warning" its errors look like warnings. */
export function buildStatusConfigs(
  { error, errors, isErrorIconShown, hasWarning, warnings, isWarningIconShown }: StatusProps,
  errorClass?: string,
): { errorsConfig: ErrorsConfig; warningsConfig: WarningsConfig } {
  if (errorClass === 'm-warning') {
    const isWrong = (typeof error === 'string' || Array.isArray(error)) && error.length > 0;
    return {
      errorsConfig: {
        errorsComponent: { isVisible: false, errors: NONE },
        errorsInline: { isVisible: false },
      },
      warningsConfig: {
        warningComponent: { isVisible: isWrong, warnings: warnings ?? NONE },
        warningsInline: { isVisible: isWrong && Boolean(isWarningIconShown), warnings },
      },
    };
  }
  return {
    errorsConfig: {
      errorsComponent: { isVisible: Boolean(error), errors: errors ?? NONE },
      errorsInline: { isVisible: Boolean(isErrorIconShown), errors },
    },
    warningsConfig: {
      warningComponent: { isVisible: Boolean(hasWarning), warnings: warnings ?? NONE },
      warningsInline: { isVisible: Boolean(isWarningIconShown), warnings },
    },
  };
}

/** What the field shows of one kind of message. */
interface ShownMessages {
  /** For the icon; without a list there is no icon. */
  ofIcon?: readonly ReactNode[];
  /** For below the field. */
  lines: readonly ReactNode[];
}

export function readErrors({ errorsComponent, errorsInline }: ErrorsConfig = {}) {
  return read(
    errorsComponent?.isVisible ? errorsComponent.errors : null,
    errorsInline?.isVisible ? errorsInline.errors : null,
  );
}

export function readWarnings({ warningComponent, warningsInline }: WarningsConfig = {}) {
  return read(
    warningComponent?.isVisible ? warningComponent.warnings : null,
    warningsInline?.isVisible ? warningsInline.warnings : null,
  );
}

function read(ofComponent?: Messages, inline?: Messages): ShownMessages {
  const lines = inline?.filter(Boolean) ?? NONE;
  // What can be read below the field needs no tooltip as well.
  return { ofIcon: lines.length ? NONE : (ofComponent ?? inline ?? undefined), lines };
}
