import { useRoute, type RouteProp } from '@react-navigation/native';

import { Widgets } from '../components/Widgets';

/** The tools of development and staging builds. */
export default function DebugScreen() {
  const { params } = useRoute<RouteProp<{ DEBUG: { widget?: string } | undefined }>>();
  return <Widgets initial={params?.widget} />;
}
