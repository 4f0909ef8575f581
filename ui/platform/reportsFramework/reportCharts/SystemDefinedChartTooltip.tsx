/*
 * Shows an info icon whose tooltip explains that the chart is defined by the system, with a button
 * for saving a copy if the caller can handle it. It holds no state and saves nothing itself.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../components/buttons/StyledButton';
import { ContextInfoWithTooltip } from '../../components/popovers/tooltips/ContextInfoWithTooltip';
import { STYLE } from '../../components/popovers/tooltips/tooltipConstants';
import './SystemDefinedChartTooltip.css';
import './texts';

interface SystemDefinedChartTooltipProps {
  /**
   * Without this callback the button is left out and only the explanation remains. The callback
   * gets the click as it is, and opening a form or closing anything is up to the caller.
   */
  onSaveCopy?: () => void;
}

/** Explains why a system-defined chart can't be changed, and offers to save a copy. */
export const SystemDefinedChartTooltip = ({ onSaveCopy }: SystemDefinedChartTooltipProps) => (
  <ContextInfoWithTooltip
    iconType="info"
    modifiersIconButton="m-extra-small-icon m-compact"
    contentStyle={STYLE.WHITE}
    textTitle={localize('reports.systemDefinedChartTooltipTitle')}
    text={
      <div className="c-report-charts-system-default-tooltip">
        <p className="c-report-charts-system-default-tooltip__text">
          {localize('reports.systemDefinedChartTooltipText')}
        </p>
        {onSaveCopy && (
          <StyledButton
            className="c-report-charts-system-default-tooltip__copy-btn"
            modifiers="m-secondary"
            onClick={onSaveCopy}
          >
            {localize('actions.saveACopy')}
          </StyledButton>
        )}
      </div>
    }
  />
);
