import { useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import type { PageState } from '../../core/pageState/PageStatePersistence';
import { PageStateServiceBuilder } from '../../core/pageState/PageStateService';
import { InlineReport } from './InlineReport';

/** When the user returns to the page, each report has its own view, filters, sorting and columns. */
export function TwoOnOnePage() {
  const [pageStates] = useState(buildPageStates);
  const [isLeft, setIsLeft] = useState(false);
  const toggle = async () => {
    if (!isLeft) await pageStates.saveState();
    setIsLeft(!isLeft);
  };
  return (
    <div style={{ display: 'grid', gap: 16, justifyItems: 'start' }}>
      <StyledButton label={isLeft ? 'Come back' : 'Leave the page'} onClick={toggle} />
      {!isLeft &&
        ['PEOPLE', 'PAYROLL_REGISTER'].map((name) => (
          <InlineReport
            key={name}
            reportURI={`/library/${name}`}
            externalStateService={pageStates}
          />
        ))}
    </div>
  );
}

/** Stores the state of the reports in memory. A page of the site stores it with its address. */
function buildPageStates() {
  let kept: PageState = {};
  return PageStateServiceBuilder({
    persistenceApi: {
      saveState: async (state) => {
        kept = structuredClone(state ?? {});
      },
      getSavedStateFragmentAndClear(key) {
        const { [key]: fragment, ...others } = kept;
        kept = others;
        return fragment;
      },
    },
  });
}
