import { HelpLinks } from './HelpLinks';

const directLinks = [
  { groupType: 'DOCUMENTATION', groupTitle: 'Documentation', groupURL: '/ta/documentation' },
  { groupType: 'COMMUNITY', groupTitle: 'Community', groupURL: '/ta/documentation/overtime' },
  { groupType: 'MY_LEARNING', groupTitle: 'My learning', groupURL: '/ta/documentation/pay-period' },
];
const panel = { maxWidth: 372, height: 720 };

/** The older buttons bring the older look. */
export const Search = () => (
  <div style={panel}>
    <HelpLinks directLinks={directLinks} searchSettings={{ searchEnabled: true }} />
  </div>
);

export const WithoutSearch = () => (
  <div style={{ maxWidth: 372 }}>
    <HelpLinks directLinks={directLinks} searchSettings={{ searchEnabled: false }} />
  </div>
);
