/* What the tabs of the control page are made of. */

export const call = async (method, path, body) => {
  const response = await fetch(`/control/api/${path}`, {
    method,
    headers: { 'content-type': 'application/json' },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  const answer = await response.json();
  if (!response.ok) window.alert(answer.error);
  return answer;
};

/** element('button', { onclick }, 'Text', child…) */
export const element = (tag, properties = {}, ...children) => {
  const made = Object.assign(document.createElement(tag), properties);
  made.append(...children.filter((child) => child !== null));
  return made;
};
export const button = (text, onclick, className = '') =>
  element('button', { type: 'button', onclick, className }, text);
export const json = (value) => element('pre', {}, JSON.stringify(value, null, 2));
export const time = (at) => new Date(at).toLocaleTimeString();

/** Keeps what is unfolded while the list is drawn anew. */
const unfolded = new Set();
export const fold = (key, summary, ...content) =>
  element(
    'details',
    {
      open: unfolded.has(key),
      ontoggle: (event) => (event.target.open ? unfolded.add(key) : unfolded.delete(key)),
    },
    element('summary', {}, ...summary),
    ...content,
  );
