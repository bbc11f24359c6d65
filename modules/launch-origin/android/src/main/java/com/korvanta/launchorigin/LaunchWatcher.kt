package com.korvanta.launchorigin

import android.app.Activity
import android.app.Application
import android.content.Context
import android.os.Build
import android.os.Bundle

/**
 * Android hands an activity its saved state only where the system ended it, never after the shopper closed it.
 * The app's activity throws that state away in `onCreate`, so it has to be seen earlier.
 */
internal object LaunchWatcher : Application.ActivityLifecycleCallbacks {
  private const val OPEN_TASK = "openTask"

  @Volatile
  var origin: String = "fresh"
    private set

  // Called from Android 10 on.
  override fun onActivityPreCreated(activity: Activity, savedInstanceState: Bundle?) {
    if (isMain(activity)) origin = if (savedInstanceState != null) "system-recreated" else "fresh"
  }

  // Before Android 10 the task tells: it outlives the process, unless the shopper swipes it away.
  override fun onActivityCreated(activity: Activity, savedInstanceState: Bundle?) {
    if (!goesByTask(activity)) return
    val isSameTask = preferences(activity).getInt(OPEN_TASK, -1) == activity.taskId
    origin = if (isSameTask) "no-termination-signal" else "fresh"
    preferences(activity).edit().putInt(OPEN_TASK, activity.taskId).apply()
  }

  override fun onActivityDestroyed(activity: Activity) {
    if (goesByTask(activity) && activity.isFinishing) preferences(activity).edit().remove(OPEN_TASK).apply()
  }

  override fun onActivityStarted(activity: Activity) {}

  override fun onActivityResumed(activity: Activity) {}

  override fun onActivityPaused(activity: Activity) {}

  override fun onActivityStopped(activity: Activity) {}

  override fun onActivitySaveInstanceState(activity: Activity, outState: Bundle) {}

  /** Libraries open activities of their own, for a sign-in for one. */
  private fun isMain(activity: Activity) = activity.javaClass.simpleName == "MainActivity"

  private fun goesByTask(activity: Activity) = isMain(activity) && Build.VERSION.SDK_INT < Build.VERSION_CODES.Q

  private fun preferences(context: Context) = context.getSharedPreferences("launch-origin", Context.MODE_PRIVATE)
}
