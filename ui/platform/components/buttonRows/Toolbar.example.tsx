/*
 * Shows a toolbar with buttons at both ends, and one with buttons only at the right.
 */
import { StyledButton } from '../buttons/StyledButton';
import { Toolbar } from './Toolbar';

/**
 * Labels double as keys, so they must differ within a section.
 */
const render = (labels: string[]) =>
  labels.map((label) => <StyledButton key={label} label={label} />);
const left = { children: render(['Approve', 'Send back', 'Forward', 'Lock']), hasSpaces: true };
const right = { children: render(['Print', 'Export', 'Share']), hasSpaces: true };

export const BothEnds = () => <Toolbar leftSection={left} rightSection={right} />;

export const OneEnd = () => <Toolbar rightSection={right} />;
