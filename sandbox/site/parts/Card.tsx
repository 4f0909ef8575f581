import type { ReactNode } from 'react';
import { Card2Body } from '../../../ui/platform/components/cards/Card2Body';
import { Card2Frame } from '../../../ui/platform/components/cards/Card2Frame';
import { Card2Header } from '../../../ui/platform/components/cards/Card2Header';
import './Card.css';

interface CardProps {
  /** Without a title, the card has no header. */
  title?: ReactNode;
  /** What stands beside the card's title, at the end of its line. */
  extra?: ReactNode;
  children: ReactNode;
}

export const Card = ({ title, extra, children }: CardProps) =>
  title ? (
    <Card2Frame>
      <Card2Header title={title}>{extra}</Card2Header>
      <Card2Body>{children}</Card2Body>
    </Card2Frame>
  ) : (
    <div className="site-card">{children}</div>
  );
