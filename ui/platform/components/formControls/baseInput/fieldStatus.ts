import type { ReactNode } from 'react';

type Messages = readonly ReactNode[] | null;

/** A field's errors: `errorsComponent` for its icon, `errorsInline` for the lines below the field. */
export interface ErrorsConfig {
  errorsComponent?: { isVisible?: boolean; errors?: Messages };
  errorsInline?: { isVisible?: boolean; errors?: Messages };
}

export interface WarningsConfig {
  warningComponent?: { isVisible?: boolean; warnings?: Messages };
  warningsInline?: { isVisible?: boolean; warnings?: Messages };
}

/** The props of an input that describe its errors and warnings. */
export interface StatusProps {
  /** Any truthy value marks the field as invalid. */
  error?: unknown;
  /** The messages for the icon's tooltip or, with `isErrorIconShown`, for below the field. */
  errors?: Messages;
  isErrorIconShown?: boolean;
  hasWarning?: boolean;
  warnings?: Messages;
  isWarningIconShown?: boolean;
}

const NONE: readonly ReactNode[] = [];

/** Builds the configs of a field's errors and warnings. With "m-warning", errors look like warnings. */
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

interface ShownMessages {
  /** Messages for the icon's tooltip. Without a list, there is no icon. */
  ofIcon?: readonly ReactNode[];
  /** Messages below the field. */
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
  // Messages that are visible below the field aren't repeated in the tooltip.
  return { ofIcon: lines.length ? NONE : (ofComponent ?? inline ?? undefined), lines };
}
