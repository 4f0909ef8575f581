import { Tag } from '../../../ui/platform/components/display/Tag';

interface StatusTagProps {
  status: string;
  label: string;
}

/** How far something is that somebody has asked for: the same wherever it shows. */
export const StatusTag = ({ status, label }: StatusTagProps) => (
  <Tag label={label} modifiers={COLORS[status] ?? 'm-lemon-lighter'} />
);

const COLORS: Record<string, string> = {
  APPROVED: 'm-lime-lighter',
  WITHDRAWN: 'm-charcoal-lighter',
};
