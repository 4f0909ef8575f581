/*
 * Shows the loading indicators in five sizes, with a message, as a bar without an end, and in the
 * embedding portal's form.
 */
import { HCMSpinner, Progress, Spinner } from './Spinner';

const row = { display: 'flex', flexWrap: 'wrap', gap: 32, alignItems: 'center' } as const;

export const Sizes = () => (
  <div style={row}>
    {[1, 2, 3, 4, 5].map((size) => (
      <Spinner key={size} size={size} />
    ))}
  </div>
);

export const WithMessage = () => <Spinner message="Calculating the pay run for July" />;

export const WithoutAnEnd = () => <Progress />;

export const InTheEmbeddingPortal = () => <HCMSpinner />;
