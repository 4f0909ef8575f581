/*
 * Builds a wrapper that puts a run button in the place of a charts component. The click is kept in
 * the wrapper's own state, so it is forgotten once the wrapper unmounts.
 */
import { localize } from '@tovu/i18n';
import { createElement, type FunctionComponent, useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { getComponentDisplayName } from '../../core/react/getComponentDisplayName';
import { useReport } from '../api/useReport';
import './withRunChartsButton.css';
import './view/texts';

/** If a view doesn't run automatically, its charts are shown only after the user has clicked a button. */
export const withRunChartsButton =
  () =>
  <Props extends object>(Charts: FunctionComponent<Props>) => {
    function WithRunChartsButton(props: Props) {
      // Only an explicit false makes the charts wait; if `run_immediately` is undefined or null,
      // they are rendered at once.
      const isWaiting = useReport(({ run_immediately }) => run_immediately === false);
      const [isWanted, setIsWanted] = useState(false);
      // `Charts` isn't mounted before this point, so none of its hooks or effects run while the
      // button is shown.
      if (isWanted || !isWaiting) return createElement(Charts, props);
      return (
        <div className="reports-framework__run-button m-with-background">
          <StyledButton
            primary
            label={localize('reports.runCharts')}
            onClick={() => setIsWanted(true)}
          />
        </div>
      );
    }
    WithRunChartsButton.displayName = `withRunChartsButton(${getComponentDisplayName(Charts)})`;
    return WithRunChartsButton;
  };
