import { memo } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import type { ReportContext } from '../../components/lookupsReportBased/common/reportContract';
import { withViewConditionRender } from './withViewConditionRender';

/** What a report hands to its actions. */
export interface ReportProps {
  reportContext: ReportContext;
  hasSelectedRows?: boolean;
  /** The action stands beside one that matters more. */
  isSecondaryButton?: boolean;
}

interface ButtonProps {
  label: string;
  onClick?: (reportProps: ReportProps) => void;
  trackingId?: string;
  isPrimary?: boolean;
  /** It works on the chosen rows. */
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
  return (
    <StyledButton
      {...{ label, trackingId }}
      primary={isPrimary && !reportProps.isSecondaryButton}
      disabled={isForSelection && !reportProps.hasSelectedRows}
      onClick={() => {
        reportProps.reportContext.clearInlineMessages();
        onClick?.({ ...reportProps });
      }}
    />
  );
});
PureListPageButton.displayName = 'ListPageButton';

/** An action of a list. */
export const ListPageButton = withViewConditionRender()(PureListPageButton);
export type ListPageButtonProps = Parameters<typeof ListPageButton>[0];
