/*
 * Shows the pieces of the assistant's chat in their different states, with fixed data and no
 * service behind them.
 */
import type { ComponentProps } from 'react';
import { AiAgentFileList } from './AiAgentFileList';
import { AiAgentSuggestedActionButton } from './AiAgentSuggestedActionButton';
import { AiLoader } from './AiLoader';
import { AI_AGENT_FILE_LIST_STATES } from './aiAgentFileListStates';

const row = { display: 'flex', flexWrap: 'wrap', gap: 12, alignItems: 'start' } as const;

/**
 * One file for each state; the first has none and counts as `default`. Since one file is
 * uploading, the list's button gives the number of uploads, 1, and not that of the finished files.
 */
const FILES: ComponentProps<typeof AiAgentFileList>['files'] = [
  { name: 'Overtime in June.xlsx', sizeLabel: '48 KB', typeLabel: 'xlsx' },
  {
    name: 'Agreement on working hours in the warehouses of the north, signed.pdf',
    sizeLabel: '2.1 MB',
    typeLabel: 'pdf',
    state: 'uploading',
  },
  { name: 'Gate 4.heic', sizeLabel: '31 MB', typeLabel: 'heic', state: 'error' },
];

/**
 * Each list needs its own `trackingId`, because the id of its content is derived from it, such as
 * `folded__content`. The last file has neither size nor type, so the localized default texts
 * appear.
 */
export const Files = () => (
  <div style={{ display: 'grid', gap: 24 }}>
    <AiAgentFileList trackingId="some" files={FILES} ariaLabel="Attached files" />
    <AiAgentFileList
      trackingId="folded"
      files={FILES.slice(0, 1)}
      initialState={AI_AGENT_FILE_LIST_STATES.COLLAPSED_WITH_BUTTON}
    />
    <AiAgentFileList
      trackingId="one"
      files={[{ name: 'Without details' }]}
      initialState={AI_AGENT_FILE_LIST_STATES.EXPANDED_WITHOUT_BUTTON}
    />
  </div>
);

/**
 * Meant for the box of 340 px below, where the default limit of two lines applies.
 */
const LONG =
  'Ask everyone on the late shift in Warehouse 4 whether they could begin an hour earlier on Friday, and tell me who has said yes';

export const SuggestedActions = () => (
  <div style={row}>
    <AiAgentSuggestedActionButton label="Who is off on Friday?" />
    <AiAgentSuggestedActionButton label="Open the timesheet" isShowExternalLinkIcon />
    <AiAgentSuggestedActionButton label="Approve all" isDisabled />
    <AiAgentSuggestedActionButton label="Wait" isLoading />
    <div style={{ maxWidth: 340 }}>
      <AiAgentSuggestedActionButton label={LONG} />
    </div>
  </div>
);

/**
 * Two loaders at once show that their gradients and masks don't get mixed up: each takes its ids
 * from `useId`.
 */
export const Loader = () => (
  <div style={row}>
    <AiLoader ariaLabel="The assistant is writing" />
    <AiLoader ariaLabel="The assistant is writing" />
  </div>
);
