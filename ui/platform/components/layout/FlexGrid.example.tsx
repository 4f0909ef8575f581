/*
 * Sample grids for `FlexGrid`: three rows and a column, with spacing, alignment, growing items and
 * separators.
 */
import { StyledButton } from '../buttons/StyledButton';
import { Badge } from '../display/Badge';
import { Tag } from '../display/Tag';
import { SimpleLink } from '../links/SimpleLink';
import { FlexGrid } from './FlexGrid';

/**
 * The constants and the parts hang on `FlexGrid` itself, so one import is enough.
 */
const { ALIGN, DIRECTIONS, FlexItem, FlexSeparator } = FlexGrid;

/**
 * The first item may grow and so takes the free space, which leaves the buttons at the far end. On
 * phones it asks for the full width, and wrapping lets the buttons go below it.
 */
export const Toolbar = () => (
  <FlexGrid
    crossAxisAlign={ALIGN.MIDDLE}
    spaceBetweenChildren={{ mainAxis: 10, crossAxis: 8 }}
    canWrapChildrenOnMobile
  >
    <FlexItem canGrow hasFullWidthOnMobile>
      <span>
        <strong>Week 27</strong> <Badge counter={4} modifiers="m-medium m-blue" />
      </span>
    </FlexItem>
    <StyledButton label="Export" />
    <StyledButton label="Approve all" primary />
  </FlexGrid>
);

export const Spread = () => (
  <FlexGrid
    mainAxisAlign={ALIGN.SPACE_BETWEEN}
    crossAxisAlign={ALIGN.MIDDLE}
    spaceBetweenChildren={{ mainAxis: 20 }}
  >
    <span>Vacation, 4 to 8 May</span>
    <Tag label="Approved" modifiers="m-lime-dark" />
  </FlexGrid>
);

export const Separators = () => (
  <FlexGrid crossAxisAlign={ALIGN.MIDDLE} spaceBetweenChildren={{ mainAxis: 15 }}>
    <span>Inès Dvořák</span>
    <FlexSeparator />
    <span>Logistics</span>
    <FlexSeparator />
    <SimpleLink href="#timesheet">Timesheet</SimpleLink>
  </FlexGrid>
);

/**
 * In a column the main axis is vertical, so the 10 lies between the lines. The last item sets a 5
 * before itself and aligns its button on its own.
 */
export const Column = () => (
  <FlexGrid direction={DIRECTIONS.COLUMN} spaceBetweenChildren={{ mainAxis: 10 }}>
    <strong>Next shifts</strong>
    <span>Monday, 07:00 to 15:30</span>
    <FlexItem crossAxisAlign={ALIGN.START} spaceBeforeItem={{ mainAxis: 5 }}>
      <StyledButton label="See the schedule" />
    </FlexItem>
  </FlexGrid>
);
