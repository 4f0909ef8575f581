/*
 * Shows the report widgets in typical states, each export being one example. Widgets that keep no
 * state of their own get a small owner here that holds it and passes changes back.
 */
import { useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { type CloudFolder, cloudDriveSlot } from '../../components/files/cloudDriveSlot';
import { ImageView } from './images/ImageView';
import { NavixAIReportsButton } from './NavixAIReportsButton';
import { PayrollFrequency, type PayrollFrequencyRecord } from './PayrollFrequency';
import { withFullScreenAPI } from './withFullScreenAPI';

/**
 * The minimum of 0 lets the column become narrower than its content.
 */
const grid = { display: 'grid', gap: 24, gridTemplateColumns: 'minmax(0, 1fr)' };
const row = { display: 'flex', flexWrap: 'wrap', gap: 24, alignItems: 'start' } as const;

/**
 * The first record only sets the initial state; after that the user's changes count.
 */
function Frequency({ first = {} }: { first?: PayrollFrequencyRecord }) {
  const [frequency, setFrequency] = useState(first);
  return <PayrollFrequency payrollFrequency={frequency} onChange={setFrequency} />;
}

export const DeliveredWithPayroll = () => (
  <div style={grid}>
    <Frequency />
    <Frequency first={{ type: 'ANNUAL', month: 3, payroll_number: 'LAST' }} />
    <Frequency first={{ type: 'EVERY_SCHEDULED_PAY', block_last: true }} />
  </div>
);

/**
 * Makes a picture without a request. The encoding is needed because a bare "#" of a colour would
 * start the URL's fragment. Sizes of 3 to 2, such as 120 by 80, fill the whole picture, as the
 * viewBox is 60 by 40.
 */
const render = (width: number, height: number) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 60 40">
      <rect width="60" height="40" fill="#dbe7f5"/>
      <path d="M8 34V10h34M14 34V10M8 18l6 8m0-8-6 8M38 10v12" stroke="#2c5a8c" stroke-width="2" fill="none"/>
      <rect x="33" y="22" width="10" height="7" fill="#e08a2e"/>
    </svg>`,
  )}`;

/**
 * Each picture gets at most 120 px of width: the first just fits, the second is 15 times as wide,
 * and the third stands for one that can't be shown.
 */
export const Pictures = () => (
  <div style={row}>
    {[
      { src: render(120, 80), imageAlt: 'Crane 7', title: 'Crane 7' },
      { src: render(1800, 1200), imageAlt: 'North pier', title: 'North pier', label: 'Enlarge' },
      { src: 'data:image/png;base64,AAAA', imageAlt: 'Gone', title: 'A picture that is gone' },
    ].map((picture) => (
      <div key={picture.title} style={{ maxWidth: 120 }}>
        <ImageView {...picture} previewLinkFlag={1} />
      </div>
    ))}
  </div>
);

/** Opens the assistant with one of the sandbox's agents. */
export const AssistantOfReport = () => (
  <div style={row}>
    <NavixAIReportsButton agentId="2" />
    <NavixAIReportsButton agentId="2" isCompactButtons />
    <NavixAIReportsButton agentId="2" isIconOnly />
  </div>
);

export const FolderOfDrive = () => {
  const [folder, setFolder] = useState<CloudFolder>();
  const choose = async () => {
    // Where the slot has no load function, drive is undefined and the folder is cleared.
    const drive = await cloudDriveSlot.load?.();
    // The name of the last folder goes along, which is undefined on the first click.
    setFolder(await drive?.pickFolder(folder?.name));
  };
  return (
    <div style={row}>
      <StyledButton label="Choose a folder" onClick={choose} />
      <span>{folder?.name}</span>
    </div>
  );
};

/**
 * The wrapper supplies the state and the toggle, so the button only reflects them and is disabled
 * where full screen isn't enabled.
 */
export const WholeScreen = withFullScreenAPI(
  ({
    isFullScreenApplied,
    isFullScreenEnabled,
    onToggleFullScreen,
  }: {
    isFullScreenApplied: boolean;
    isFullScreenEnabled: boolean;
    onToggleFullScreen: () => void;
  }) => (
    <StyledButton
      label={isFullScreenApplied ? 'Back to the page' : 'Whole screen'}
      disabled={!isFullScreenEnabled}
      onClick={onToggleFullScreen}
    />
  ),
);
