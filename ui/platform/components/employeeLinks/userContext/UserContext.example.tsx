/*
 * Shows the employee card in three layouts, with the same people to step through. `Steps` holds
 * the index of the shown person. The carousel's callbacks change it, and the name, picture, tag
 * and quick links follow from that person's entry.
 */
import { useState } from 'react';
import { UserContext } from './UserContext';

const PEOPLE = [
  { accountId: 1005, fullName: 'Ioana Pătrașcu', abbr: 'IP', job: 'Buyer', tag: 'On leave' },
  { accountId: 1004, fullName: 'Bram Ødegård', abbr: 'BØ', job: 'Crane mechanic', tag: 'At work' },
  { accountId: 1008, fullName: 'Søren Holm 50%', abbr: 'SH', job: 'Planner', tag: 'At work' },
] as const;

const Steps = ({ modifiers }: { modifiers?: string }) => {
  // Counts from 0, while the carousel's number counts from 1. At index 2, it shows number 3 of 3,
  // and `hasNextObject` is 2 < 2, so false.
  const [index, setIndex] = useState(0);
  // `job` and `tag` are taken out, so that `person` holds just the props that `Picture` accepts.
  const { job, tag, ...person } = PEOPLE[index] ?? PEOPLE[0];
  return (
    <UserContext modifiers={modifiers}>
      <UserContext.Carousel
        objectsAmount={PEOPLE.length}
        currentObjectNumber={index + 1}
        hasPreviousObject={index > 0}
        hasNextObject={index < PEOPLE.length - 1}
        onPreviousObject={() => setIndex(index - 1)}
        onNextObject={() => setIndex(index + 1)}
      />
      <UserContext.Info>
        <UserContext.Picture {...person} size="large" />
        <UserContext.Details>
          <UserContext.Heading text={person.fullName} level={3} linkAddress="#team/people" />
          <UserContext.UserTextInfo text={job} />
          <UserContext.RichTextInfo>
            <UserContext.RichTextInfo.Tag
              tagTitle="Today"
              tagLabel={tag}
              tagModifiers="m-lime-lighter"
            />
          </UserContext.RichTextInfo>
        </UserContext.Details>
      </UserContext.Info>
      <UserContext.QuickLinks accountId={person.accountId} />
    </UserContext>
  );
};

export const Card = () => <Steps modifiers="m-background-color" />;

export const CarouselOnTop = () => <Steps modifiers="m-carousel-on-top m-small" />;

export const Vertical = () => <Steps modifiers="m-vertical" />;
