import { useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import type { PageState } from '../../core/pageState/PageStatePersistence';
import { PageStateServiceBuilder } from '../../core/pageState/PageStateService';
import { InlineReport } from './InlineReport';

/** Each comes back with its own view, filters, order and columns. */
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

/** What the address keeps on a page of the site. */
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
