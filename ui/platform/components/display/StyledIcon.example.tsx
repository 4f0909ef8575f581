/*
 * Displays `StyledIcon`, `StateIconButton` and `NavixLogo` in their variants, each group in a
 * wrapping row. Every example is a component without props, so it can be rendered as it is.
 */
import { NavixLogo } from '../icons/NavixLogo';
import { StateIconButton } from './StateIconButton';
import { StyledIcon } from './StyledIcon';

const row = { display: 'flex', flexWrap: 'wrap', gap: 16, alignItems: 'center' } as const;

/**
 * Most icons take their colours and sizes from modifiers. The last one names two colour tokens
 * instead, which `StyledIcon` turns into inline styles.
 */
export const OnColouredFields = () => (
  <div style={row}>
    <StyledIcon icon="icon-clip" title="Attachment" />
    <StyledIcon icon="icon-outlined-success" title="Approved" modifiers="m-success" />
    <StyledIcon icon="icon-exception" title="Overlap" modifiers="m-warning" />
    <StyledIcon icon="icon-error" title="Refused" modifiers="m-error m-background-size-36" />
    <StyledIcon icon="icon-schedule" title="Planned" modifiers="m-info m-icon-size-16" />
    <StyledIcon
      icon="icon-error-message-filled"
      title="Missing"
      modifiers="m-error m-background-hide"
    />
    <StyledIcon
      icon="icon-idea"
      title="Idea"
      iconColor="qnt_sys_color_warning"
      backgroundColor="qnt_sys_color_iconBg_warning"
    />
  </div>
);

/**
 * A missing counter counts as 0 and shows no number. `unread` doesn't depend on the counter, so
 * the filter button can be marked without one. The names come from `attrs`, since an icon alone
 * has no text.
 */
export const WithState = () => (
  <div style={row}>
    <StateIconButton iconName="icon-note" attrs={{ 'aria-label': 'Notes' }} />
    <StateIconButton iconName="icon-note" counter={3} attrs={{ 'aria-label': '3 notes' }} />
    <StateIconButton iconName="icon-clip" counter={12} unread attrs={{ 'aria-label': '12 new' }} />
    <StateIconButton iconName="icon-filter" unread attrs={{ 'aria-label': 'Filter, active' }} />
    <StateIconButton iconName="icon-mic" isDisabled attrs={{ 'aria-label': 'Speak' }} />
  </div>
);

/**
 * The empty string stands for the logo without a size modifier, and still serves as a distinct key
 * in the list.
 */
export const Assistant = () => (
  <div style={row}>
    {['m-extra-small', 'm-small', '', 'm-large'].map((size) => (
      <NavixLogo key={size} modifiers={size} />
    ))}
    <span style={{ padding: 8, borderRadius: 6, background: 'var(--color-brand)' }}>
      <NavixLogo iconName="secondary" />
    </span>
  </div>
);
