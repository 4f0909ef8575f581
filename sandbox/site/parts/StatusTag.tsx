import { Tag } from '../../../ui/platform/components/display/Tag';

interface StatusTagProps {
  status: string;
  label: string;
}

/** The status of a user's request, which looks the same on all pages. */
export const StatusTag = ({ status, label }: StatusTagProps) => (
  <Tag label={label} modifiers={COLORS[status] ?? 'm-lemon-lighter'} />
);

const COLORS: Record<string, string> = {
  APPROVED: 'm-lime-lighter',
  WITHDRAWN: 'm-charcoal-lighter',
};
