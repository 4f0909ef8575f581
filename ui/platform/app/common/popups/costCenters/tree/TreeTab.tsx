/*
 * Shows the state of the tree held in `props.branches`: a spinner or failure notice while there is
 * no tree, a note if it is empty, otherwise the tree itself.
 */
import { localize } from '@tovu/i18n';
import type { ComponentProps } from 'react';
import { NoData } from '../../../../../components/display/NoData';
import { Spinner } from '../../../../../components/display/Spinner';
import { FailureNotice } from '../../../../../components/messages/FailureNotice';
import { InfoInlineAlert } from '../../../../../components/messages/InlineAlert';
import { explainFailure } from '../../../../../core/http/explainFailure';
import { CostCenterTree } from './CostCenterTree';
import '../texts';

/** The cost center tree, or the reason why it can't be shown. */
export function TreeTab(props: Omit<ComponentProps<typeof CostCenterTree>, 'tree'>) {
  const { tree, isLoading, error, load } = props.branches;
  if (!tree) {
    // Before the first `load` there is neither a tree nor an error, so that state shows the
    // spinner too. Once a tree exists, a failed branch request no longer gets here, and the tree
    // stays in view.
    return isLoading || error === undefined ? (
      <Spinner size={4} />
    ) : (
      <FailureNotice onTryAgain={() => load()}>{explainFailure(error).join(' ')}</FailureNotice>
    );
  }
  if (!tree.children?.length) return <NoData message={localize('core.noCostCenters')} />;
  return (
    <div className="c-cost-center-popup__tree">
      {props.isSameLevelRequired && (
        <InfoInlineAlert>{localize('core.sameCCLevelRequired')}</InfoInlineAlert>
      )}
      <CostCenterTree {...props} tree={tree} />
    </div>
  );
}
