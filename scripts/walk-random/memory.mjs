/**
 * The bytes of a page's scripts after a garbage collection: what the app holds, and what the browser has compiled. The
 * latter grows with each function that runs for the first time or often, and would hide a leak.
 */
export async function readHeap(devtools) {
  const chunks = [];
  const keep = ({ chunk }) => chunks.push(chunk);
  devtools.on('HeapProfiler.addHeapSnapshotChunk', keep);
  await devtools.send('HeapProfiler.takeHeapSnapshot');
  devtools.off('HeapProfiler.addHeapSnapshotChunk', keep);

  const { snapshot, nodes } = JSON.parse(chunks.join(''));
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const [type, size] = [fields.indexOf('type'), fields.indexOf('self_size')];
  const bytes = { held: 0, compiled: 0 };
  for (let node = 0; node < nodes.length; node += fields.length) {
    const kind = types[type][nodes[node + type]];
    // The browser's own objects stand for the elements, which are counted by themselves.
    if (kind !== 'native') bytes[kind === 'code' ? 'compiled' : 'held'] += nodes[node + size];
  }
  return bytes;
}
