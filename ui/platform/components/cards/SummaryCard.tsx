import type { ReactNode } from 'react';
import { hasNewLook } from '../../core/user/companyLook';
import { Card2Frame, type CardModifications } from './Card2Frame';
import { SURFACE_COLOR } from './cardColors';

interface SummaryCardProps {
  /** Settings of the card's look, such as its colours. They override the usual look of summary cards. */
  modifications?: CardModifications;
  children?: ReactNode;
}

/** A `Card2` in the look of summaries, for one or two important numbers above their details. */
export const SummaryCard = ({ modifications, children }: SummaryCardProps) => (
  <Card2Frame modifications={{ ...getSummaryLook(), ...modifications }}>{children}</Card2Frame>
);

const getSummaryLook = (): CardModifications =>
  hasNewLook()
    ? { isSummaryCard: true, hasBorder: false, surface: { bgColor: SURFACE_COLOR.THEMED } }
    : { surface: { bgColor: SURFACE_COLOR.GREY } };
