/*
 * Shows a workspace with a left column, a main area and a right column in three variants:
 * expanded, collapsed and compact. All of them render `Shifts`, which differs only by its two
 * flags. The open state of the columns and of the left sections lives here in `useOpen`, and the
 * layout's parts receive it as props.
 */
import { type ReactNode, useState } from 'react';
import { SearchInput } from '../formControls/search/SearchInput';
import { WorkspaceLayout } from './WorkspaceLayout';

const { Left, Main, Right } = WorkspaceLayout;

const PEOPLE = ['Zoë Ibáñez', 'Amélie Lefèvre', 'Jan Kowalski', 'Noor Haddad'];

/**
 * The entries serve as keys, so they have to be unique within a list.
 */
const List = ({ entries }: { entries: readonly string[] }) => (
  <ul style={{ display: 'grid', gap: 8 }}>
    {entries.map((entry) => (
      <li key={entry}>{entry}</li>
    ))}
  </ul>
);

/** The frame that the service's site has around a page. The frame itself doesn't scroll. */
const Frame = ({ children }: { children: ReactNode }) => (
  <div style={{ position: 'relative', height: 560 }}>{children}</div>
);

/**
 * `initial` counts only at the first render; afterwards the state changes through `onToggle`
 * alone. The result has the names of the props it is spread into.
 */
function useOpen(initial: boolean) {
  const [isExpanded, setIsExpanded] = useState(initial);
  return { isExpanded, onToggle: () => setIsExpanded(!isExpanded) };
}

/**
 * `isExpanded` sets how both columns start, not their sections. Each column has its own `useOpen`
 * call inside the JSX, which is a hook call too and must stay unconditional.
 */
function Shifts({ isExpanded = true, isCompact = false }) {
  // The two sections have separate states, so opening one doesn't close the other.
  const people = useOpen(true);
  const places = useOpen(false);
  return (
    <Frame>
      <WorkspaceLayout workspaceId="shifts" layoutMode={isCompact ? 'compactView' : undefined}>
        <Left {...useOpen(isExpanded)}>
          <Left.SubSection
            id="people"
            title="People"
            icon="icon-team"
            {...people}
            stickyElem={<SearchInput ariaLabel="Find a person" onSearch={() => {}} />}
          >
            <List entries={PEOPLE} />
          </Left.SubSection>
          <Left.SubSection id="places" title="Places" icon="icon-location" {...places}>
            <List entries={['Store 12', 'Warehouse 4']} />
          </Left.SubSection>
        </Left>
        <Main>
          <Main.MainWidget title="Shifts of this week">
            Four people work in Store 12, from 8:00 to 16:30.
          </Main.MainWidget>
          <Main.MainWidget>Nobody is missing.</Main.MainWidget>
        </Main>
        <Right {...useOpen(isExpanded)}>
          <Right.SubSection id="notes" title="Notes" icon="icon-note">
            The delivery comes on Thursday.
          </Right.SubSection>
        </Right>
      </WorkspaceLayout>
    </Frame>
  );
}

export const Expanded = () => <Shifts />;

export const Collapsed = () => <Shifts isExpanded={false} />;

export const Compact = () => <Shifts isCompact />;
