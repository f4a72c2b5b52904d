import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { ask } from '#/store/ask';
import { startStore, store } from '#/store/store';

import { learnFeed } from '../feature';
import { requestBranches } from '../requests';
import { BranchComponent } from './BranchComponent';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([learnFeed]));

it('switches to the other road even if the list of roads couldn’t be loaded before', async () => {
  serveFailure();
  await ask(requestBranches, {}).catch(() => {});
  render(
    <Provider store={store}>
      <BranchComponent isLoadingContentLevel={false} isTalking={false} />
    </Provider>,
  );

  serve({ branches: [{ branch_id: 5, branch_type: 'GIAO_TIEP' }] });
  serve({ current_branch_type: 'GIAO_TIEP' });
  fireEvent.press(screen.getByText(/LỘ TRÌNH/));
  await act(() => new Promise(setImmediate));

  expect(sent().at(-1)).toMatchObject({ what: expect.stringMatching(/^PUT .*learnfeed\/branch$/) });
  expect(store.getState().stage.branch_type).toBe('GIAO_TIEP');
});
