import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { FOR_SELECTION } from '../../components/buttons/buttonConstants';
import { StyledButton } from '../../components/buttons/StyledButton';
import type { BasicReportContext } from '../../components/lookupsReportBased/common/reportContract';
import { useFocusBeside } from '../../core/react/hooks/useFocusBeside';
import { withViewConditionRender } from './withViewConditionRender';
import './texts';

/** The props that a report passes to its actions. */
export interface ReportProps {
  reportContext: BasicReportContext;
  hasSelectedRows?: boolean;
  /** Whether the action's button stands beside that of a more important action. */
  isSecondaryButton?: boolean;
}

interface ButtonProps {
  label: string;
  onClick?: (reportProps: ReportProps) => void;
  trackingId?: string;
  isPrimary?: boolean;
  /** Whether the action applies to the report's selected rows, and is disabled while there are none. */
  isForSelection?: boolean;
  reportProps: ReportProps;
}

const PureListPageButton = memo(function ListPageButton({
  label,
  onClick,
  trackingId,
  isPrimary = true,
  isForSelection = false,
  reportProps,
}: ButtonProps) {
  const disabled = isForSelection && !reportProps.hasSelectedRows;
  const button = useFocusBeside(disabled);
  return (
    <StyledButton
      label={label}
      trackingId={trackingId}
      primary={isPrimary && !reportProps.isSecondaryButton}
      disabled={disabled}
      title={disabled ? localize('core.chooseRowsFirst') : undefined}
      buttonRef={button}
      attrs={isForSelection ? FOR_SELECTION : undefined}
      onClick={() => {
        reportProps.reportContext.clearInlineMessages();
        onClick?.({ ...reportProps });
      }}
    />
  );
});
PureListPageButton.displayName = 'ListPageButton';

/** A button for an action of a report. */
export const ListPageButton = withViewConditionRender()(PureListPageButton);
export type ListPageButtonProps = Parameters<typeof ListPageButton>[0];
