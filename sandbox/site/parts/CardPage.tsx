import type { ReactNode } from 'react';
import { PageLayout } from '../../../ui/platform/components/pageLayout/PageLayout';
import { Card } from './Card';
import { Subtitle } from './Subtitle';

interface CardPageProps {
  title: string;
  subtitle: string;
  /** Buttons in the page's header. Most pages have none. */
  buttons?: ReactNode[];
  children: ReactNode;
}

/** A page with a single card, such as a form with its buttons at the end. */
export const CardPage = ({ title, subtitle, buttons, children }: CardPageProps) => (
  <PageLayout>
    <PageLayout.Header title={title}>
      {buttons && <PageLayout.Header.HeaderActions buttons={buttons} />}
    </PageLayout.Header>
    <PageLayout.Content>
      <div className="site-narrow">
        <Subtitle>{subtitle}</Subtitle>
        <Card>{children}</Card>
      </div>
    </PageLayout.Content>
    {buttons && (
      <PageLayout.Footer>
        <PageLayout.Footer.FooterActions buttons={buttons} />
      </PageLayout.Footer>
    )}
  </PageLayout>
);
