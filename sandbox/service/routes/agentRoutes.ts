/*
 * Lets users talk with the assistant's agents. A message or an action produces a reply in `talks`,
 * and the client at first only gets status 202 with the address of that reply, which it then
 * requests for the outcome. Routes for a conversation start with `openTalk`, and routes for a
 * single reply with `findReply`, which updates the reply before the route uses it. Conversations
 * and replies are held by `talks`, so the routes keep no state of their own.
 */
import { randomUUID } from 'node:crypto';
import express, { type Request, Router, type Response as Sent } from 'express';
import type { AgentTalks } from '../agents/AgentTalks';
import { getAsker } from '../agents/Answer';
import { act } from '../agents/act';
import { agents, findAgent, SUPERVISOR } from '../agents/agents';
import { answerQuestion } from '../agents/answerQuestion';
import { greet } from '../agents/greet';
import { listExamples } from '../agents/intents';
import { REPLIES, type Reply, SESSIONS } from '../agents/Reply';
import { addEntry, describeTimeline, removeReply } from '../agents/Talk';
import { languageOf, type Text, text } from '../data/languages';
import { readCount } from '../lists';
import { fail, notFound, refuse } from '../refusals';
import type { Service } from '../Service';

const AGENTS = '/ui/ai/agents';
const AGENT = `${AGENTS}/:agentId`;

/** How many files a message to the assistant can have, and their maximum size in MB. */
const LIMITS = { agents_max_attachment_count: 5, agent_file_upload_size_limit: 30 };

/** The assistant's agents, and the users' conversations with them. */
export function agentRoutes(service: Service, talks: AgentTalks) {
  const router = Router();

  // Opens the asker's conversation with the agent in the address. An unknown agent is answered as
  // not found before any conversation is opened.
  const openTalk = (request: Request<{ agentId: string }>) => {
    const agent = findAgent(request.params.agentId);
    if (!agent) throw notFound(`The agent ${request.params.agentId}`);
    return talks.open(getAsker(service, request), agent);
  };

  // The predicate runs before `update`, so a route has to read the status again from the returned
  // reply instead of relying on what the predicate saw.
  const findReply = (request: Request, isWanted: (reply: Reply) => boolean) => {
    const asker = getAsker(service, request);
    const found = talks.find(asker, isWanted);
    talks.update(asker, found);
    return { asker, ...found };
  };

  router.get('/ui/screen/tovu.ai.agents.screen.UiScreen_AiAgents', (_request, response) => {
    response.json({ items: [{ id: 'show_chat', visible: true, properties: LIMITS }] });
  });

  // The flags are spread after the name and version and could replace them, while `_links` comes
  // last and can't be replaced. The greeting is made anew for each request, as it depends on the
  // asker.
  router.get(`${AGENTS}/list`, (request, response) => {
    const say = (words: Text) => words[languageOf(request)];
    response.json(
      agents.map(({ id, name, version, welcome, flags }) => ({
        remoteId: id,
        name: say(name),
        version,
        ...flags,
        ...(welcome && greet(welcome, getAsker(service, request))),
        _links: listLinks(id),
      })),
    );
  });

  /** Takes `{message, hidden_context}`: a message to the agent from the user, or from the client itself. */
  router.post(`${AGENT}/messages`, (request, response) => {
    // Without a body, the empty object leads to the 400 below instead of a TypeError.
    const { message } = request.body ?? {};
    if (typeof message !== 'string' || !message.trim()) {
      throw fail(400, 'INCOMPLETE', 'Send a "message".');
    }
    const talk = openTalk(request);
    // The new id has to be set before `checkSession` and `talks.answer`, so that both work with
    // the new session.
    if (request.query.start_new_session) talk.session_id = randomUUID();
    talks.checkSession(talk);
    const asker = getAsker(service, request);
    const answer = answerQuestion(asker, talk, message);
    // The assistant's supervisor passes each question on to the agent that can answer it.
    const passed = talk.agent_id === SUPERVISOR ? { message: '', redirect: answer } : answer;
    // The agent still answers a message that the client sent by itself, but the text isn't handed
    // on as a question of the user.
    const question = request.query.agentMessage ? undefined : message;
    accept(request, response, talks.answer(talk, passed, { question }));
  });

  router.get(`${REPLIES}/:key`, (request, response) => {
    response.json(findReply(request, ({ key }) => key === request.params.key).reply.describe());
  });

  // If another service works on the assistant's reply, clients request the outcome here.
  router.get(`${REPLIES}/:key/sync`, (request, response) => {
    const { asker, reply } = findReply(request, ({ key }) => key === request.params.key);
    // Only some answers have an `external` function. Without one, or as long as it returns
    // nothing, the reply is described as it is, and the client can ask again.
    const answer = reply.answer?.external?.(asker);
    if (answer) reply.finish(answer);
    response.json(reply.describe());
  });

  /** Takes data about the page that the client shows, and continues the reply that waits for it. */
  router.post(`${REPLIES}/:session/sync`, (request, response) => {
    // The segment before "sync" is a session id here, not a reply's key as in the GET route of the
    // same shape. The status picks the one reply of the session that waits for the page's data.
    const { asker, reply, talk } = findReply(
      request,
      ({ session_id, status }) =>
        session_id === request.params.session && status === 'WAITING_CONTEXT_SYNC',
    );
    // `Object` turns a missing body into an empty object, so `onContext` gets an object in any
    // case.
    const answer = reply.answer?.onContext?.(asker, Object(request.body));
    if (answer) talks.goOn(talk, reply, answer);
    response.json({});
  });

  router.post(`${REPLIES}/:key/cancel`, (request, response) => {
    const { reply } = findReply(request, ({ key }) => key === request.params.key);
    // `findReply` has just updated the reply, so one that was finished in the meantime is refused
    // here and not marked as failed.
    if (reply.isDone) throw refuse(TOO_LATE[languageOf(request)]);
    reply.fail(CANCELED[languageOf(request)]);
    response.json({});
  });

  router.post(`${SESSIONS}/:id/actions/:action`, (request, response) => {
    const { id, action } = request.params;
    // The address only names the session, so the reply is found by its status. The prefix covers
    // every kind of waiting, including WAITING_CONTEXT_SYNC.
    const { asker, reply, talk } = findReply(
      request,
      (other) => other.session_id === id && other.status.startsWith('WAITING'),
    );
    const answer = act(asker, reply, action, request.body);
    // The next reply keeps the session id of the one that was acted on. `act` needs the old reply,
    // so that is removed only afterwards.
    const next = talks.answer(talk, answer, { session_id: id });
    // A reply that only made the client start some work is removed from the conversation.
    if (action === 'sync_execution') removeReply(talk, reply);
    accept(request, response, next);
  });

  router.get(`${AGENT}/timeline`, (request, response) => {
    const talk = openTalk(request);
    const asker = getAsker(service, request);
    // The timeline is described last, so that it contains what the update and the suggestions have
    // changed. Without a page in the query, page 0 is sent.
    talks.updateAll(asker, talk);
    if (request.query.trigger_suggestions) talks.recommend(talk, listExamples(asker));
    response.json(describeTimeline(talk, readCount('page', request.query.page, 0) ?? 0));
  });

  router.delete(`${AGENT}/history`, (request, response) => {
    talks.forget(openTalk(request));
    response.json({});
  });

  router.post(`${AGENTS}/feedback`, (request, response) => {
    // `false` is a valid opinion, so the type is checked and not whether the value is truthy. The
    // feedback is then dropped.
    if (typeof request.body?.feedback_disposition !== 'boolean') {
      throw fail(400, 'INCOMPLETE', 'Send a "feedback_disposition".');
    }
    response.json({});
  });

  // `express.raw` leaves the upload as a buffer, which is parsed below. Its limit of 40 MB lies
  // above the 30 MB in `LIMITS`, because the body also contains the multipart boundaries and
  // headers.
  router.post(
    `${AGENT}/attachments`,
    express.raw({ type: 'multipart/form-data', limit: '40mb' }),
    async (request, response) => {
      const talk = openTalk(request);
      const headers = { 'Content-Type': request.get('Content-Type') ?? '' };
      // This is the global `Response` of the Fetch API, whose `formData` parses multipart bodies.
      // Express's type of the same name is therefore imported as `Sent`. The original Content-Type
      // has to be passed on, since it contains the boundary between the parts.
      const file = (await new Response(request.body, { headers }).formData()).get('file');
      // A missing field gives `null` and a plain text field gives a string, and both are refused.
      if (!(file instanceof File)) throw fail(400, 'INCOMPLETE', 'Send a "file".');
      // Only the end of the name counts, in capitals or not: "Setup.EXE" is refused,
      // "exe-list.pdf" isn't.
      if (/\.(exe|msi|bat)$/i.test(file.name)) throw refuse(PROGRAM[languageOf(request)]);
      const id = randomUUID();
      const data = Buffer.from(await file.arrayBuffer());
      addEntry(talk, { file: { id, file_name: file.name, data } });
      response.status(201).json({ id });
    },
  );
  return router;
}

const listLinks = (id: string) => ({
  message: `${AGENTS}/${id}/messages`,
  agentMessage: `${AGENTS}/${id}/messages?agentMessage=true`,
  history: `${AGENTS}/${id}/messages`,
  timeline: `${AGENTS}/${id}/timeline`,
});

/** Sends the address at which the client can request the assistant's reply. */
function accept(request: Request, response: Sent, { key, address }: Reply) {
  // A reply's address has no "/ta/rest", so the prefix is added here. Protocol and host come from
  // the request, so the client stays on the host that it called.
  const location = `${request.protocol}://${request.get('host')}/ta/rest${address}`;
  response.status(202).location(location).json({ message_key: key });
}

const TOO_LATE = text(
  'It’s too late to cancel this.',
  'Diese Arbeit lässt sich nicht mehr abbrechen.',
  'Il est trop tard pour arrêter ce travail.',
);
const CANCELED = text(
  'This was canceled.',
  'Die Arbeit wurde abgebrochen.',
  'Le travail a été annulé.',
);
const PROGRAM = text(
  'Programs can’t be uploaded.',
  'Programme können nicht hochgeladen werden.',
  'Les programmes ne peuvent pas être téléversés.',
);
