import type { ComponentType } from 'react';
import type { PillContentProps } from './PillContent';

/** The types whose pills do more than a row can say. They draw `PillContent` for all else. */
export const ownPills: ReadonlyMap<string, ComponentType<PillContentProps>> = new Map();
