/*
 * Shows the help links in two gallery examples that share the same three links: one with the
 * search, inside a chat panel, and one where a message takes the place of the search.
 */
import { ExampleChatPanel } from '../supportChat/ExampleChatPanel';
import { HelpLinks } from './HelpLinks';

const directLinks = [
  { groupType: 'DOCUMENTATION', groupTitle: 'Documentation', groupURL: '/ta/documentation' },
  { groupType: 'COMMUNITY', groupTitle: 'Community', groupURL: '/ta/documentation/overtime' },
  { groupType: 'MY_LEARNING', groupTitle: 'My learning', groupURL: '/ta/documentation/pay-period' },
];
/**
 * The full height matters, because the search derives its page size from the height of its
 * content.
 */
const tab = { height: '100%', padding: 24 };

/** In the component gallery, the setting for classic buttons also gives this search its classic look. */
export const Search = () => (
  <ExampleChatPanel>
    <div style={tab}>
      <HelpLinks directLinks={directLinks} searchSettings={{ searchEnabled: true }} />
    </div>
  </ExampleChatPanel>
);

export const WithoutSearch = () => (
  <div style={{ maxWidth: 372 }}>
    <HelpLinks directLinks={directLinks} searchSettings={{ searchEnabled: false }} />
  </div>
);
