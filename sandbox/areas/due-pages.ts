/*
 * Puts a person through the provider's own pages and turns the buttons there into changes of that
 * person's check. A call of the app answers with a link; the page behind it posts to a path below
 * its own visit, and the handler there learns from the visit whom it concerns.
 */
import { Refusal, type Area, type Call, type OpenCall } from '../area'
import { beginDueReview, setDue } from './due-checks'
import { hostedPage, linkTo, visitOf } from './hosted-pages'

const READY = "post({ method: 'idCheck.onReady' })"

/** The provider's pages give no sign of an end, so they say what to do next. */
const DONE = "document.querySelector('main').innerHTML = '<h1>Thank you</h1><p>You can close this page.</p>'"
/**
 * The word has to be the last part of a POST path below the same page, as 'finish' is for the
 * request page. The closing words appear only if the answer to it is truthy.
 */
const telling = (what: string) => `tell('${what}').then((isDone) => { if (isDone) ${DONE} })`

const verification = (call: OpenCall) =>
  hostedPage(call, {
    title: 'Verify your identity',
    text: 'The provider asks for your details, your document and your face here.',
    buttons: {
      'Submit for review': telling('submit'),
      Approve: telling('approve'),
      Reject: telling('reject'),
      'Ask to resubmit': telling('resubmit'),
      'Camera is blocked': "post({ method: 'idCheck.onError', code: 'camera-error' })",
    },
    script: READY,
  })

/**
 * Returns a handler, so the person's state changes when the button is pressed and not when the
 * table below is built.
 */
const decided = (status: string) => (call: OpenCall) => {
  setDue(visitOf(call).person, status, call.world)
  return {}
}

/**
 * An unknown id is a 404, a known request with nothing pending a 409. Only the id travels in the
 * link, so the page finds the request afresh.
 */
function linkToRequest(call: Call) {
  const request = call.person.due.dueDiligence.find(({ id }) => id === call.params.id)
  if (!request) throw new Refusal(404, 'There is no such request.')
  if (!request.pendingChecks.length) throw new Refusal(409, 'Nothing is left to do here.', { reason: 'no_pending_check' })
  return linkTo('due-request', call, { request: request.id })
}

/**
 * Emptying pendingChecks is what makes linkToRequest refuse from now on. If the request has gone
 * in the meantime, nothing changes and the page still gets its answer.
 */
function finishRequest(call: OpenCall) {
  const { person, given } = visitOf(call)
  const request = person.due.dueDiligence.find(({ id }) => id === given.request)
  if (request) Object.assign(request, { pendingChecks: [], status: 'submitted' })
  return {}
}

/** Where the due-diligence provider checks people by itself. */
export const duePages: Area = {
  calls: {
    'GET /kyc/hosted': (call) => linkTo('due-verification', call),
    'GET /kyc/due-diligence/:id/link': linkToRequest,
  },
  hosted: {
    'GET /due-verification/:visit': verification,
    'POST /due-verification/:visit/submit': (call) => beginDueReview(visitOf(call).person, call.world),
    'POST /due-verification/:visit/approve': decided('approved'),
    'POST /due-verification/:visit/reject': decided('rejected'),
    'POST /due-verification/:visit/resubmit': decided('resubmission_required'),
    'GET /due-request/:visit': (call) =>
      hostedPage(call, { title: 'One more check', text: 'The provider wants to know a little more about you.', buttons: { Done: telling('finish') }, script: READY }),
    'POST /due-request/:visit/finish': finishRequest,
  },
}
