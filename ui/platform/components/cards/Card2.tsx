import { Card2Body } from './Card2Body';
import { Card2Footer } from './Card2Footer';
import { Card2Frame } from './Card2Frame';
import { Card2Header } from './Card2Header';
import { Card2Main } from './Card2Main';
import { SHAPE_BG_COLOR, SURFACE_COLOR } from './cardColors';
import {
  MainActionsFooter,
  MainAndQuickActionsFooter,
  QuickActionsFooter,
  SelectionFooter,
  SelectionWithQuickActionsFooter,
  VariableActionsFooter,
} from './cardFooters';
import { FeaturedContent } from './FeaturedContent';

/** The card with its header, body, footer, and all elements for them. */
export const Card2 = Object.assign(Card2Frame, {
  Header: Card2Header,
  Body: Object.assign(Card2Body, { Featured: FeaturedContent, MainContent: Card2Main }),
  Footer: Object.assign(Card2Footer, {
    MainActions: MainActionsFooter,
    MainAndQuickActionsFooter,
    QuickActions: QuickActionsFooter,
    SelectionAction: SelectionFooter,
    SelectionWithQuickActions: SelectionWithQuickActionsFooter,
    VariableActionsFooter,
  }),
  SHAPE_BG_COLOR,
  SURFACE_COLOR,
});
