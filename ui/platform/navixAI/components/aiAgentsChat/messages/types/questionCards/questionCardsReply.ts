export { AiAgentQuestionCardMessageDisplay as Display } from './AiAgentQuestionCardMessageDisplay';
export { enrichQuestionCardsPayload as enrichPayload } from './questionCards';
