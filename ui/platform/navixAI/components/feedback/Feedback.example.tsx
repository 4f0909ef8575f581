/*
 * Examples of the feedback form and of the progress indicator.
 */
import { Feedback } from './Feedback';
import { Progress } from './Progress';

/**
 * Resolves with `undefined` after 600 ms, which the form takes as success.
 */
const answer = async () => {
  await new Promise((resolve) => setTimeout(resolve, 600));
};

export const AfterAnAnswer = () => (
  <div style={{ maxWidth: 400 }}>
    <Feedback onSend={answer} />
  </div>
);

export const InPreparation = () => <Progress ariaLabel="The answer is being prepared" />;
